/*
 * Deciphers bytes, opens an XML reader on them and lets XmlRecords fill a record; writing runs the
 * other way and ends in Storage. The two Deserialize methods that take a Type meet in Read, and
 * the generic ones add a cast. XmlRecords reports trouble by throwing, which the catch blocks here
 * turn into an error line and null, so callers have to test the result. Serialize catches nothing.
 */
using System.Text;
using System.Xml;

namespace Game;

/// <summary>Reads records from XML, plain or enciphered, and writes them.</summary>
public static class KestXmlSerialize
{
    private static readonly XmlWriterSettings settings = new() { Indent = true, Encoding = new UTF8Encoding(true) };

    /// <summary>The record of a file; null, after an error line, when it can't be read.</summary>
    public static object? Deserialize(string fullFileName, KestFile.EncryptionMode encMode, Type type)
    {
        try
        {
            return Read(KestFile.Decryption(File.ReadAllBytes(fullFileName), encMode), fullFileName, type);
        }
        catch (Exception error)
        {
            EngineLog.Error($"[{fullFileName}]Deserialize from file failed: {error}\n{error.Message}\n{error.StackTrace}");
            return null;
        }
    }

    /// <summary>The record of a block of bytes; null, after an error line, when it is none.</summary>
    public static object? Deserialize(string debugName, byte[] memory, KestFile.EncryptionMode encMode, Type type)
    {
        // Stands before the try, so an error in deciphering goes to the caller, while one in the
        // XML gives null.
        var plain = KestFile.Decryption(memory, encMode);
        try
        {
            return Read(plain, debugName, type);
        }
        catch (Exception error)
        {
            EngineLog.Error($"[{debugName}] Deserialize from data-stream failed: {error}\n{error.Message}\n{error.StackTrace}");
            return null;
        }
    }

    public static T? Deserialize<T>(string fullFileName, KestFile.EncryptionMode encMode) =>
        (T?)Deserialize(fullFileName, encMode, typeof(T));

    public static T? Deserialize<T>(string debugName, byte[] memory, KestFile.EncryptionMode encMode) =>
        (T?)Deserialize(debugName, memory, encMode, typeof(T));

    public static void Serialize(object data, string fullFileName, KestFile.EncryptionMode encMode, Type type)
    {
        using var block = new MemoryStream();
        // The writer has to be closed before the bytes are taken, as it may hold back text until
        // then. The document is complete in memory before Storage gets it, so a record that can't
        // be written leaves the file as it was.
        using (var writer = XmlWriter.Create(block, settings)) XmlRecords.Write(writer, data, type);
        Storage.Write(fullFileName, KestFile.Encryption(block.ToArray(), encMode));
    }

    public static void Serialize<T>(T data, string fullFileName, KestFile.EncryptionMode encMode) where T : notnull =>
        Serialize(data, fullFileName, encMode, typeof(T));

    private static object Read(byte[] data, string file, Type type)
    {
        using var reader = KestXmlRead.OpenReader(data, file);
        return XmlRecords.Read(reader, type);
    }
}
