/*
 * Pins what callers of the KestSecurity helpers see: hex cipher texts, digests, format checks and
 * RSA. The symmetric test shares one 24-byte key, while the RSA test makes its own key pairs.
 * Failures are checked by exception type and mostly by message too.
 */
using System.Security.Cryptography;

namespace ClientTests;

public class SecurityTests
{
    private static readonly byte[] key = KestSecurity.HexStringToBytes("000102030405060708090a0b0c0d0e0f1011121314151617");

    [Fact]
    public void TextsAreEncipheredAsHex()
    {
        // Padding needs at least one byte: 15 bytes fill one 16-byte block, or 32 hex digits,
        // while 16 need a second block, or 64.
        Assert.Equal((32, 64),
            (KestSecurity.Encrypt(key, new string('a', 15)).Length, KestSecurity.Encrypt(key, new string('a', 16)).Length));
        Assert.Equal("舰队", KestSecurity.Decrypt(key, KestSecurity.Encrypt(key, "舰队")));
        Assert.ThrowsAny<CryptographicException>(() => KestSecurity.Decrypt(key, "00"));
    }

    [Fact]
    public void DigestsAndFormsAreTheCommonOnes()
    {
        Assert.Equal("90DAD17FCFF9DC007EECF3757E79146E", KestSecurity.MD5Password("abc"));
        Assert.Equal("900150983cd24fb0d6963f7d28e17f72", KestSecurity.MD5("abc", false));
        // Throws wants exactly IOException, so a FileNotFoundException passed on unwrapped would
        // fail here.
        Assert.StartsWith("md5file() fail, error:", Assert.Throws<IOException>(() => KestSecurity.MD5File("/none", true)).Message);
        // Outer blanks are ignored; "abc" fails by its length and "a=b=" by padding before the
        // end.
        Assert.Equal((true, false, false, true), (KestSecurity.IsBase64String(" ab== "), KestSecurity.IsBase64String("abc"),
            KestSecurity.IsBase64String("a=b="), KestSecurity.IsHexString(" 0a ")));
    }

    [Fact]
    public void OnlyTheHolderOfThePrivateKeyReads()
    {
        using var rsa = RSA.Create(1024);
        var secret = Convert.ToBase64String(rsa.ExportRSAPrivateKey());
        var shared = Convert.ToBase64String(rsa.ExportSubjectPublicKeyInfo(), Base64FormattingOptions.InsertLineBreaks);
        Assert.Equal("hi", new KestSecurityRSA(secret, "").Decrypt(new KestSecurityRSADotNetCore(null, shared).Encrypt("hi")));

        Assert.Equal("_privateKeyRsaProvider is null",
            Assert.Throws<InvalidOperationException>(() => new KestSecurityRSA(null, shared).SignFile("x")).Message);
        Assert.Throws<InvalidOperationException>(() => new KestSecurityRSA(null, "no key!").Encrypt("hi"));
        using var small = RSA.Create(512);
        // The constructor accepts the 512-bit key without throwing; only Encrypt reports it, just
        // as for a missing key.
        var tooSmall = new KestSecurityRSA(null, Convert.ToBase64String(small.ExportSubjectPublicKeyInfo()));
        Assert.Equal("_publicKeyRsaProvider is null", Assert.Throws<InvalidOperationException>(() => tooSmall.Encrypt("hi")).Message);
        Assert.Equal("Unexpected version", Assert.Throws<CryptographicException>(() =>
            new KestSecurityRSA(Convert.ToBase64String([0x30, 0x81, 1, 2, 2, 0]), null)).Message);
    }
}
