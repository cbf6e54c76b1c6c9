using System.Security.Cryptography;

namespace Server;

/// <summary>
/// A password as it is stored: salted and slow to guess, in the form "rounds:salt:hash", so that the rounds can grow later.
/// </summary>
public static class PasswordHash
{
    private const int rounds = 210_000;
    private const int saltBytes = 16;
    private const int hashBytes = 32;

    public static string Of(string password)
    {
        var salt = RandomNumberGenerator.GetBytes(saltBytes);
        return $"{rounds}:{Convert.ToHexString(salt)}:{Convert.ToHexString(Derive(password, salt, rounds))}";
    }

    public static bool Matches(string? stored, string password)
    {
        if (stored?.Split(':') is not [var itsRounds, var salt, var hash]) return false;
        var derived = Derive(password, Convert.FromHexString(salt), Numbers.ParseInt(itsRounds));
        return CryptographicOperations.FixedTimeEquals(Convert.FromHexString(hash), derived);
    }

    private static byte[] Derive(string password, byte[] salt, int rounds) =>
        Rfc2898DeriveBytes.Pbkdf2(password, salt, rounds, HashAlgorithmName.SHA512, hashBytes);
}
