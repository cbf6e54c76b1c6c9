using System.Security.Cryptography;
using System.Text;

namespace Game;

/// <summary>Enciphers short texts for the holder of a private key.</summary>
public class KestSecurityRSADotNetCore(string? privateKey, string? publicKey)
{
    /// <summary>Public keys with a shorter modulus are written in another form and not taken.</summary>
    private const int leastKeySize = 1024;

    private readonly RSA? _privateKeyRsa = string.IsNullOrEmpty(privateKey) ? null : ReadPrivateKey(Convert.FromBase64String(privateKey));
    private readonly RSA? _publicKeyRsa = string.IsNullOrEmpty(publicKey) ? null : ReadPublicKey(publicKey);

    protected RSA privateKeyRsa => _privateKeyRsa ?? throw new InvalidOperationException("_privateKeyRsaProvider is null");
    protected RSA publicKeyRsa => _publicKeyRsa ?? throw new InvalidOperationException("_publicKeyRsaProvider is null");

    public string Encrypt(string text) =>
        Convert.ToBase64String(publicKeyRsa.Encrypt(Encoding.UTF8.GetBytes(text), RSAEncryptionPadding.Pkcs1));

    public string Decrypt(string cipherText) =>
        Encoding.UTF8.GetString(privateKeyRsa.Decrypt(Convert.FromBase64String(cipherText), RSAEncryptionPadding.Pkcs1));

    private static RSA ReadPrivateKey(byte[] der)
    {
        // The key is a sequence whose length takes one byte or two, and which begins with the version 0.
        var head = der switch
        {
            [0x30, 0x81, _, .. var rest] => rest,
            [0x30, 0x82, _, _, .. var rest] => rest,
            _ => throw new CryptographicException("Unexpected value read binr.ReadUInt16()"),
        };
        if (head is not [0x02, 0x01, ..]) throw new CryptographicException("Unexpected version");
        if (head is not [_, _, 0x00, ..]) throw new CryptographicException("Unexpected value read binr.ReadByte()");
        var rsa = RSA.Create();
        rsa.ImportRSAPrivateKey(der, out _);
        return rsa;
    }

    private static RSA? ReadPublicKey(string text)
    {
        var rsa = RSA.Create();
        try
        {
            rsa.ImportSubjectPublicKeyInfo(Convert.FromBase64String(text), out _);
            if (rsa.KeySize >= leastKeySize) return rsa;
        }
        catch (Exception error) when (error is CryptographicException or FormatException)
        {
            // A key that can't be read counts as missing, which is reported when it is first used.
        }
        rsa.Dispose();
        return null;
    }
}
