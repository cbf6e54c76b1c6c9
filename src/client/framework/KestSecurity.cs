/*
 * Converts between text, bytes, hex and base64, and builds its AES and MD5 helpers on those
 * conversions. The text forms of Encrypt, Decrypt and MD5 turn their input into bytes, call the
 * byte form of the same name and convert its result, so the hex from Encrypt goes straight into
 * Decrypt with the same key. The conversions take an optional encoding name, while the ciphers and
 * Fingerprint use UTF-8 throughout.
 */
using System.Security.Cryptography;
using System.Text;
using System.Text.RegularExpressions;

namespace Game;

/// <summary>Texts as bytes, hex and base64, AES with a fixed start vector, and MD5 digests.</summary>
public static partial class KestSecurity
{
    /// <summary>
    /// CBC needs the same 16 bytes, one AES block, for enciphering and deciphering; changing them
    /// would garble the first block of earlier ciphertext.
    /// </summary>
    private static readonly byte[] startVector = new byte[16];

    public static byte[] StringToBytes(string s, string? encode = null) => EncodingOf(encode).GetBytes(s);
    public static string BytesToString(byte[] bytes, string? encode = null) => EncodingOf(encode).GetString(bytes);

    public static string BytesToBase64String(byte[] bytes) => Convert.ToBase64String(bytes);
    public static byte[] Base64StringToBytes(string text) => Convert.FromBase64String(text);

    public static byte[] HexStringToBytes(string text) => Convert.FromHexString(text);

    /// <summary>
    /// Null counts as no bytes and gives an empty text. The byte 0xAB becomes "AB" when the flag is
    /// true and "ab" when it is false.
    /// </summary>
    public static string BytesToHexString(byte[]? bytes, bool upperOrLower) =>
        upperOrLower ? Convert.ToHexString(bytes ?? []) : Convert.ToHexStringLower(bytes ?? []);

    public static string StringToBase64String(string str, string? encode = null) => BytesToBase64String(StringToBytes(str, encode));
    public static string Base64StringToString(string str, string? encode = null) => BytesToString(Base64StringToBytes(str), encode);
    public static string StringToHexString(string str, string? encode = null) => BytesToHexString(StringToBytes(str, encode), true);
    public static string HexStringToString(string str, string? encode = null) => BytesToString(HexStringToBytes(str), encode);

    public static bool IsBase64String(string text)
    {
        var trimmed = text.Trim();
        // Base64 comes in groups of four, so "QUI=" passes and "QUI" doesn't. An empty or blank
        // text passes too.
        return trimmed.Length % 4 == 0 && Base64Text().IsMatch(trimmed);
    }

    public static bool IsHexString(string text)
    {
        var trimmed = text.Trim();
        // Two digits make one byte, so "0aF" fails although its characters are all hex digits.
        return trimmed.Length % 2 == 0 && trimmed.All(char.IsAsciiHexDigit);
    }

    /// <summary>Enciphers a text; the result is upper-case hex.</summary>
    public static string Encrypt(byte[] key, string plainText) => BytesToHexString(Encrypt(key, Encoding.UTF8.GetBytes(plainText)), true);

    public static byte[] Encrypt(byte[] key, byte[] plainText)
    {
        using var aes = Aes.Create();
        // The key's length selects the AES variant: 16, 24 or 32 bytes are taken, and another
        // length throws.
        aes.Key = key;
        // The default PKCS7 padding adds 1 to 16 bytes, so 5 bytes give 16 of ciphertext and 16
        // give 32.
        return aes.EncryptCbc(plainText, startVector);
    }

    /// <summary>Deciphers a hex text; a wrong key is an error.</summary>
    public static string Decrypt(byte[] key, string cipherText) => Encoding.UTF8.GetString(Decrypt(key, HexStringToBytes(cipherText)));

    public static byte[] Decrypt(byte[] key, byte[] cipherText)
    {
        using var aes = Aes.Create();
        aes.Key = key;
        // Checks and strips the padding; it throws CryptographicException if that doesn't fit or
        // the length isn't a multiple of 16.
        return aes.DecryptCbc(cipherText, startVector);
    }

    public static string MD5(string strText, bool upperOrLower) =>
        BytesToHexString(MD5(StringToBytes(strText), upperOrLower), upperOrLower);

    /// <summary>The 16 bytes of the digest; the flag only tells this form from others by the same name.</summary>
    public static byte[] MD5(byte[] data, bool upperOrLower) => System.Security.Cryptography.MD5.HashData(data);

    /// <summary>Names a secret without giving it away; the server keeps tokens and device ids in this form.</summary>
    public static string Fingerprint(string secret) => Convert.ToHexStringLower(SHA256.HashData(Encoding.UTF8.GetBytes(secret)));

    public static string MD5Password(string source) => MD5(source, true);

    public static string MD5File(string filename, bool upperOrLower)
    {
        try
        {
            using var file = File.OpenRead(filename);
            return BytesToHexString(System.Security.Cryptography.MD5.HashData(file), upperOrLower);
        }
        catch (Exception error)
        {
            // A failure to open or read the file reaches the caller as an IOException, with the
            // cause kept inside.
            throw new IOException($"md5file() fail, error:{error.Message}", error);
        }
    }

    /// <summary>
    /// Null and "" both mean UTF-8; a name that GetEncoding doesn't know throws ArgumentException.
    /// </summary>
    private static Encoding EncodingOf(string? name) => string.IsNullOrEmpty(name) ? Encoding.UTF8 : Encoding.GetEncoding(name);

    [GeneratedRegex("^[a-zA-Z0-9+/]*={0,3}$")]
    private static partial Regex Base64Text();
}
