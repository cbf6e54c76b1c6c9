namespace Game;

/// <summary>Text files of the current save slot, so that several accounts keep theirs apart.</summary>
public class KestSavingFile : KestPersistentFile
{
    static KestSavingFile() =>
        Engine.OnReset(() =>
        {
            saveRootDirName = "";
            saveSlotName = "";
            saveSaveClearTextWhenUseEncryption = saveClearTextWhenUseEncryption;
        });

    /// <summary>Folder of all saves, below the data path; empty for none.</summary>
    public static string saveRootDirName { get; set; } = "";

    public static string saveSlotName { get; private set; } = "";
    public static bool saveSaveClearTextWhenUseEncryption { get; set; } = saveClearTextWhenUseEncryption;

    public static bool saveEncryption => encryption;
    public static string savePostfixAdd => postfixAdd;
    public static string savePath => Below(saveRoot, saveSlotName);

    private static string saveRoot => Below(dataPath, saveRootDirName);
    private static bool hasPlainCopy => saveEncryption && saveSaveClearTextWhenUseEncryption;

    public static new void Init()
    {
        if (saveRootDirName != "") Directory.CreateDirectory(saveRoot);
    }

    /// <summary>Chooses the folder of one account; an empty name chooses none.</summary>
    public static void SetSaveSlot(string slotName)
    {
        if (LeadsElsewhere(slotName)) throw new ArgumentException($"\"{slotName}\" can't name a save slot");
        saveSlotName = slotName;
        Directory.CreateDirectory(savePath);
    }

    /// <summary>Deletes the folder of one account with all that is in it, whichever slot is chosen.</summary>
    public static void DeleteSaveSlot(string slotName)
    {
        var folder = Below(saveRoot, slotName);
        if (slotName != "" && !LeadsElsewhere(slotName) && Directory.Exists(folder)) Directory.Delete(folder, recursive: true);
    }

    public static new bool Exists(string fileName, string postfix) => File.Exists(PathOf(savePath, fileName, postfix));
    public static new bool ExistsDir(string dirName) => Directory.Exists($"{savePath}/{dirName}");
    public static new void CheckDir(string dirName) => Directory.CreateDirectory($"{savePath}/{dirName}");

    public static new void Save(string filePath, string postfix, string dataStr) =>
        SaveIn(savePath, filePath, postfix, dataStr, defaultMode, hasPlainCopy);

    public static new void Save(string filePath, string postfix, string dataStr, EncryptionMode encryptionMode) =>
        SaveIn(savePath, filePath, postfix, dataStr, encryptionMode,
            encryptionMode != EncryptionMode.None && saveSaveClearTextWhenUseEncryption);

    public static new string? Load(string filePath, string postfix) => Load(filePath, postfix, defaultMode);

    public static new string? Load(string filePath, string postfix, EncryptionMode encryptionMode) =>
        LoadTextFromFile(PathOf(savePath, filePath, postfix), encryptionMode);

    public static new void Delete(string fileName, string postfix) => DeleteIn(savePath, fileName, postfix, hasPlainCopy);

    // The name of a slot holds what a server sent or a player typed.
    private static bool LeadsElsewhere(string slotName) => slotName is "." or ".." || slotName.AsSpan().ContainsAny('/', '\\');
}
