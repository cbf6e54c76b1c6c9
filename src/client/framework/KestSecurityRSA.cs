/*
 * Signs a file's MD5 digest with the private key and checks it with the public one, both held by
 * the base class; signatures travel as base64.
 */
using System.Security.Cryptography;

namespace Game;

/// <summary>Signs files and checks their signatures, besides enciphering texts.</summary>
public sealed class KestSecurityRSA(string? privateKey, string? publicKey) : KestSecurityRSADotNetCore(privateKey, publicKey)
{
    public string SignFile(string filePath)
    {
        // Taken before the file is opened, so a missing key throws without touching the disk.
        var key = privateKeyRsa;
        using var file = File.OpenRead(filePath);
        return Convert.ToBase64String(key.SignData(file, HashAlgorithmName.MD5, RSASignaturePadding.Pkcs1));
    }

    public bool VerifyFileSign(string filePath, string sign)
    {
        var key = publicKeyRsa;
        using var file = File.OpenRead(filePath);
        return key.VerifyData(file, Convert.FromBase64String(sign), HashAlgorithmName.MD5, RSASignaturePadding.Pkcs1);
    }
}
