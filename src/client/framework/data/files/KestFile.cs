using System.Text;

namespace Game;

/// <summary>Reads and writes whole files, plain or enciphered; a write that is cut off leaves the old file.</summary>
public class KestFile
{
    /// <summary>How the bytes of a file are changed on their way.</summary>
    public enum EncryptionMode
    {
        None, Normal, XOr,
    }

    public static void SaveTextToFile(string fullPath, string dataStr, EncryptionMode mode) =>
        Storage.Write(fullPath, Encryption(Encoding.UTF8.GetBytes(dataStr), mode));

    /// <summary>The text of a file; null when there is none or it can't be read.</summary>
    public static string? LoadTextFromFile(string fullPath, EncryptionMode mode)
    {
        if (!File.Exists(fullPath)) return null;
        try
        {
            return Encoding.UTF8.GetString(Decryption(File.ReadAllBytes(fullPath), mode));
        }
        catch (Exception error)
        {
            KestLog.Error($"KestFile: Load {fullPath} failed: {error.Message}");
            return null;
        }
    }

    /// <summary>Enciphers bytes; XOr changes the given ones.</summary>
    public static byte[] Encryption(byte[] data, EncryptionMode mode) => mode switch
    {
        EncryptionMode.Normal => KestSecurity.Encrypt(SaveKeys.current.fileKey, data),
        EncryptionMode.XOr => Combine(data),
        _ => data,
    };

    /// <summary>Deciphers bytes; a wrong key or damaged data is an error.</summary>
    public static byte[] Decryption(byte[] data, EncryptionMode mode) => mode switch
    {
        EncryptionMode.Normal => KestSecurity.Decrypt(SaveKeys.current.fileKey, data),
        EncryptionMode.XOr => Combine(data),
        _ => data,
    };

    public static string[] GetFileNames(string dirPath, string searchPattern) =>
        [.. Directory.GetFiles(dirPath, searchPattern).Select(path => Path.GetFileName(path))];

    public static void AppendText(string fullPath, string text, bool endsWithNewLine) =>
        File.AppendAllText(fullPath, endsWithNewLine ? text + Environment.NewLine : text);

    public static void WriteAllText(string fullPath, string text) => Storage.Write(fullPath, text);

    public static void WriteAllLines(string fullPath, string[] lines) =>
        Storage.Write(fullPath, string.Concat(lines.Select(line => line + Environment.NewLine)));

    public static void WriteAllBytes(string fullPath, byte[] data) => Storage.Write(fullPath, data);

    private static byte[] Combine(byte[] data)
    {
        var pattern = SaveKeys.current.xorPattern;
        for (var i = 0; i < data.Length; i++) data[i] ^= pattern[i % pattern.Length];
        return data;
    }
}
