namespace Game;

/// <summary>The XML files of the data folder.</summary>
public sealed class KestXmlFile : XmlFolder<KestXmlFile>, IXmlFolder
{
    public static string folder => KestPersistentFile.dataPath;
    public static bool wantsPlainCopy => KestPersistentFile.saveClearTextWhenUseEncryption;
}
