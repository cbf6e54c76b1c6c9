namespace Game;

/// <summary>The XML files of the current save slot.</summary>
public sealed class KestXmlSavingFile : XmlFolder<KestXmlSavingFile>, IXmlFolder
{
    public static string folder => KestSavingFile.savePath;
    public static bool wantsPlainCopy => KestSavingFile.saveSaveClearTextWhenUseEncryption;
}
