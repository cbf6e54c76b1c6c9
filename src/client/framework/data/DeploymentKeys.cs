using System.Security.Cryptography;

namespace Game;

/// <summary>The keys that one server and all its games share. The packer makes them and puts them beside the packed content.</summary>
public sealed class DeploymentKeys
{
    public const string fileName = "deployment.ini";

    private const string signingFileName = "signing.key";

    private static string? chosenFolder;
    private static DeploymentKeys? loaded;

    static DeploymentKeys() => Engine.OnReset(() => Use(null));

    private DeploymentKeys(KeyFile file)
    {
        rsaPublicKey = file.Text(nameof(rsaPublicKey));
        protectKey = file.Hex(nameof(protectKey), 24);
        mainKey = file.Hex(nameof(mainKey), 32);
        authText = file.Text(nameof(authText));
        editorKey = file.Hex(nameof(editorKey), 24);
        productProtectKey = file.Optional(nameof(productProtectKey));
        productKey = file.Optional(nameof(productKey));
    }

    /// <summary>Where the keys in use lie; until a folder is chosen, as in tests, they are made in the data folder.</summary>
    public static string folder => chosenFolder ?? Storage.dataFolder;

    public static DeploymentKeys current => loaded ??= Open(folder);

    /// <summary>Checks the signatures of packed files.</summary>
    public string rsaPublicKey { get; }

    /// <summary>Enciphers the main key; hex.</summary>
    public string protectKey { get; }

    /// <summary>The key between games and account service, enciphered by the one above; hex.</summary>
    public string mainKey { get; }

    /// <summary>Goes into the proof of each account request.</summary>
    public string authText { get; }

    /// <summary>Stands for the product key in a development run; hex.</summary>
    public string editorKey { get; }

    /// <summary>Enciphers the product key; hex. Both may be left out of what developers are given.</summary>
    public string productProtectKey { get; }

    /// <summary>Proves to the account service that a game is genuine, enciphered by the key above; hex.</summary>
    public string productKey { get; }

    public static void Use(string? folder)
    {
        chosenFolder = folder;
        loaded = null;
    }

    /// <summary>Reads the keys of a folder, and makes them when there are none.</summary>
    public static DeploymentKeys Open(string folder) => new(new KeyFile(Path.Combine(folder, fileName), () => Make(SigningKeyIn(folder))));

    /// <summary>The private key that signs packed files; only the packer has it.</summary>
    public static string SigningKeyIn(string folder) => KeyFile.ReadOrMake(Path.Combine(folder, signingFileName), MakeSigningKey);

    /// <summary>Whether games with these keys take what is signed with a private one.</summary>
    public bool Accept(string signingKey) => PublicKeyOf(signingKey) == rsaPublicKey;

    private static string PublicKeyOf(string signingKey)
    {
        using var rsa = RSA.Create();
        rsa.ImportRSAPrivateKey(Convert.FromBase64String(signingKey), out _);
        return Convert.ToBase64String(rsa.ExportSubjectPublicKeyInfo());
    }

    private static string MakeSigningKey()
    {
        using var rsa = RSA.Create(1024);
        return Convert.ToBase64String(rsa.ExportRSAPrivateKey());
    }

    private static string Make(string signingKey)
    {
        var forMain = RandomNumberGenerator.GetBytes(24);
        var forProduct = RandomNumberGenerator.GetBytes(24);
        return $"""
            # A server and its games need the same file.
            {nameof(rsaPublicKey)} = {PublicKeyOf(signingKey)}
            {nameof(protectKey)} = {Convert.ToHexString(forMain)}
            {nameof(mainKey)} = {NewKeyUnder(forMain)}
            {nameof(authText)} = {RandomNumberGenerator.GetHexString(11)}
            {nameof(editorKey)} = {RandomNumberGenerator.GetHexString(48, lowercase: true)}
            {nameof(productProtectKey)} = {Convert.ToHexString(forProduct)}
            {nameof(productKey)} = {NewKeyUnder(forProduct)}

            """;
    }

    private static string NewKeyUnder(byte[] protection) =>
        Convert.ToHexString(KestSecurity.Encrypt(protection, RandomNumberGenerator.GetBytes(24)));
}
