using System.Security.Cryptography;

namespace Game;

/// <summary>The keys of the saved files; each data folder has its own.</summary>
public sealed class SaveKeys
{
    private const string fileName = "keys.ini";

    private static SaveKeys? loaded;

    static SaveKeys() => Engine.OnReset(() => loaded = null);

    /// <summary>Reads the keys of a data folder, and makes them when there are none.</summary>
    public SaveKeys(string folder)
    {
        var path = Path.Combine(folder, fileName);
        var file = new KeyFile(path, TwinFile.Read(path) ?? MakeAt(path));
        fileKey = KestSecurity.HexStringToBytes(file.Hex(nameof(fileKey), 24));
        xorPattern = KestSecurity.HexStringToBytes(file.Hex(nameof(xorPattern), 4));
    }

    public static SaveKeys current => loaded ??= new SaveKeys(Storage.dataFolder);

    /// <summary>Enciphers saved files.</summary>
    public byte[] fileKey { get; }

    /// <summary>Blurs files that need no more than that.</summary>
    public byte[] xorPattern { get; }

    private static string MakeAt(string path)
    {
        var text = Make();
        TwinFile.Write(path, text);
        return text;
    }

    private static string Make() => $"""
        # Keep this file: without it the saved games can't be read.
        {nameof(fileKey)} = {RandomNumberGenerator.GetHexString(48)}
        {nameof(xorPattern)} = {RandomNumberGenerator.GetHexString(8)}
        """;
}
