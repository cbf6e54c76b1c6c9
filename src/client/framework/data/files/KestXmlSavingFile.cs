namespace Game;

/// <summary>The XML files of the current save slot.</summary>
public sealed class KestXmlSavingFile : XmlFolder<KestXmlSavingFile>, IXmlFolder
{
    public static string folder => KestSavingFile.savePath;
    public static bool wantsPlainCopy => KestSavingFile.saveSaveClearTextWhenUseEncryption;

    /// <summary>For data without which the game can go on: a disk that takes nothing more keeps the old file.</summary>
    public static void SaveIfPossible<T>(T data, string fileName) where T : notnull
    {
        try
        {
            SaveData(data, fileName);
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            KestLog.Warning($"{fileName} can't be written: {error.Message}");
        }
    }
}
