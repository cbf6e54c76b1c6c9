using System.Security.Cryptography;

namespace Server;

/// <summary>
/// A password as it is stored: salted and slow to guess, in the form "rounds:salt:hash", so that the rounds can grow later.
/// </summary>
public static class PasswordHash
{
    private const int rounds = 210_000;

    public static string Of(string password)
    {
        var salt = RandomNumberGenerator.GetBytes(16);
        return $"{rounds}:{Convert.ToHexString(salt)}:{Convert.ToHexString(Derive(password, salt, rounds))}";
    }

    public static bool Matches(string? stored, string password) =>
        stored?.Split(':') is [var itsRounds, var salt, var hash]
        && CryptographicOperations.FixedTimeEquals(
            Convert.FromHexString(hash), Derive(password, Convert.FromHexString(salt), Numbers.ParseInt(itsRounds)));

    private static byte[] Derive(string password, byte[] salt, int rounds) =>
        Rfc2898DeriveBytes.Pbkdf2(password, salt, rounds, HashAlgorithmName.SHA512, outputLength: 32);
}
