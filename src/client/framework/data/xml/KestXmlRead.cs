using System.Xml;

namespace Game;

/// <summary>Reads and writes XML documents, plain or enciphered.</summary>
public static class KestXmlRead
{
    private static readonly XmlReaderSettings settings = new() { DtdProcessing = DtdProcessing.Prohibit, IgnoreWhitespace = true };

    /// <summary>
    /// The document of a file. When it can't be read: one with only an element of the given name, or null without a name.
    /// </summary>
    public static XmlDocument? ReadFile(string fullFilePath, string? createRootName, KestFile.EncryptionMode encMode)
    {
        try
        {
            return Parse(KestFile.Decryption(File.ReadAllBytes(fullFilePath), encMode), fullFilePath);
        }
        catch (Exception error)
        {
            return Failed($"Load {fullFilePath} failed", ": ", error, createRootName);
        }
    }

    /// <summary>The document of a block of bytes; when it is none, the same as for a file that can't be read.</summary>
    public static XmlDocument? ReadBytes(byte[] data, string? createRootName, KestFile.EncryptionMode encMode)
    {
        try
        {
            return Parse(KestFile.Decryption(data, encMode), "");
        }
        catch (Exception error)
        {
            return Failed("Load Xml from data-stream failed", " ", error, createRootName);
        }
    }

    /// <summary>The document of a file of the content, which remembers that file; null, after an error line, when it is no XML.</summary>
    internal static XmlDocument? ReadContent(string file, byte[] data, KestFile.EncryptionMode encMode)
    {
        try
        {
            return Parse(KestFile.Decryption(data, encMode), file);
        }
        catch (Exception error)
        {
            KestLog.Error($"{file}: {error.Message}");
            return null;
        }
    }

    public static void WriteFile(XmlDocument doc, string fullFilePath, KestFile.EncryptionMode encMode)
    {
        using var block = new MemoryStream();
        doc.Save(block);
        Storage.Write(fullFilePath, KestFile.Encryption(block.ToArray(), encMode));
    }

    internal static XmlReader OpenReader(byte[] data, string file) => XmlReader.Create(new MemoryStream(data), settings, file);

    private static XmlDocument Parse(byte[] data, string file)
    {
        using var reader = OpenReader(data, file);
        var doc = new XmlDocument();
        doc.Load(reader);
        return doc;
    }

    private static XmlDocument? Failed(string what, string separator, Exception error, string? createRootName)
    {
        if (string.IsNullOrEmpty(createRootName))
        {
            KestLog.Debug2($"{what}{separator}{error.Message}");
            return null;
        }
        KestLog.Debug2($"{what} and create empty one: {error.Message}");
        var doc = new XmlDocument();
        doc.AppendChild(doc.CreateElement(createRootName));
        return doc;
    }
}
