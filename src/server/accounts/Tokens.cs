using System.Security.Cryptography;
using System.Text;

namespace Server;

/// <summary>Makes and compares the texts that nobody must be able to guess.</summary>
public static class Tokens
{
    private const int idLength = 24;
    private const int secretLength = 64;

    public static string NewId() => RandomNumberGenerator.GetHexString(idLength, lowercase: true);
    public static string NewSecret() => RandomNumberGenerator.GetHexString(secretLength, lowercase: true);

    /// <summary>Takes the same time wherever the texts differ, so that the time tells nothing of the expected one.</summary>
    public static bool AreEqual(string expected, string given) =>
        CryptographicOperations.FixedTimeEquals(Encoding.UTF8.GetBytes(expected), Encoding.UTF8.GetBytes(given));
}
