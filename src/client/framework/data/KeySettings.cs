using System.Security.Cryptography;

namespace Game;

/// <summary>
/// The keys that client, packer and servers of one installation share. They are made when they are missing and then never replaced,
/// since saved files, packed content and accounts depend on them.
/// </summary>
public sealed class KeySettings
{
    private const string fileName = "keys.ini";
    private const string signingFileName = "signing.key";

    private static KeySettings? loaded;

    private readonly KestINIFile file = new();

    static KeySettings() => Engine.OnReset(() => loaded = null);

    private KeySettings(string path)
    {
        file.Load(path);
        fileKey = Bytes(nameof(fileKey), 24);
        xorPattern = Bytes(nameof(xorPattern), 4);

        byte[] Bytes(string name, int size) => file.Get(name) is var hex && hex.Length == size * 2 && KestSecurity.IsHexString(hex)
            ? KestSecurity.HexStringToBytes(hex)
            : throw new InvalidDataException($"{path}: {name} must have {size * 2} hexadecimal digits");
    }

    /// <summary>The keys in the folder in which the game keeps its data.</summary>
    public static KeySettings current => loaded ??= Open(Storage.dataFolder);

    /// <summary>Enciphers saved files; 24 bytes.</summary>
    public byte[] fileKey { get; }

    /// <summary>Blurs files that need no more than that; 4 bytes.</summary>
    public byte[] xorPattern { get; }

    /// <summary>Checks the signatures of packed files.</summary>
    public string rsaPublicKey => file.Get(nameof(rsaPublicKey));

    /// <summary>Enciphers the main login key; hex.</summary>
    public string loginProtectKey => file.Get(nameof(loginProtectKey));

    /// <summary>The key between client and account service, enciphered by the one above; hex.</summary>
    public string loginMainKey => file.Get(nameof(loginMainKey));

    /// <summary>Proves to the account service that a client is genuine; hex.</summary>
    public string productKey => file.Get(nameof(productKey));

    /// <summary>Goes into what proves a login.</summary>
    public string loginAuthText => file.Get(nameof(loginAuthText));

    /// <summary>Reads the keys of a folder, and makes them when there are none.</summary>
    public static KeySettings Open(string folder)
    {
        var path = Path.Combine(folder, fileName);
        if (!File.Exists(path)) WriteOnce(path, MakeAll(MakeSigningKey(folder)));
        return new KeySettings(path);
    }

    /// <summary>The private key that signs packed files; only the packer asks for it.</summary>
    public static string ReadSigningKey(string folder)
    {
        _ = Open(folder);
        return File.ReadAllText(Path.Combine(folder, signingFileName));
    }

    private static string MakeSigningKey(string folder)
    {
        var path = Path.Combine(folder, signingFileName);
        using var rsa = RSA.Create(1024);
        if (!File.Exists(path)) WriteOnce(path, Convert.ToBase64String(rsa.ExportRSAPrivateKey()));
        return File.ReadAllText(path);
    }

    private static string MakeAll(string signingKey)
    {
        using var rsa = RSA.Create();
        rsa.ImportRSAPrivateKey(Convert.FromBase64String(signingKey), out _);
        var protectKey = RandomNumberGenerator.GetBytes(24);
        var mainKey = RandomNumberGenerator.GetBytes(24);
        return $"""
            # Keep this file: without it the saved games can't be read.
            {nameof(fileKey)} = {RandomNumberGenerator.GetHexString(48)}
            {nameof(xorPattern)} = {RandomNumberGenerator.GetHexString(8)}
            {nameof(rsaPublicKey)} = {Convert.ToBase64String(rsa.ExportSubjectPublicKeyInfo())}
            {nameof(loginProtectKey)} = {KestSecurity.BytesToHexString(protectKey, true)}
            {nameof(loginMainKey)} = {KestSecurity.BytesToHexString(KestSecurity.Encrypt(protectKey, mainKey), true)}
            {nameof(productKey)} = {RandomNumberGenerator.GetHexString(48)}
            {nameof(loginAuthText)} = {RandomNumberGenerator.GetHexString(11)}

            """;
    }

    /// <summary>Only the owner may read the file. When another process was quicker, its keys are the ones.</summary>
    private static void WriteOnce(string path, string text)
    {
        Directory.CreateDirectory(Path.GetDirectoryName(path)!);
        var options = new FileStreamOptions { Mode = FileMode.CreateNew, Access = FileAccess.Write };
        if (!OperatingSystem.IsWindows()) options.UnixCreateMode = UnixFileMode.UserRead | UnixFileMode.UserWrite;
        var fresh = $"{path}.{Guid.NewGuid():N}";
        using (var writer = new StreamWriter(fresh, options)) writer.Write(text);
        try
        {
            File.Move(fresh, path, overwrite: false);
        }
        catch (IOException) when (File.Exists(path))
        {
            File.Delete(fresh);
        }
    }
}
