/*
 * Builds the paths of text files below the data folder, then saves, loads or deletes them. A
 * public call takes a name and a postfix, PathOf joins them to dataPath, and SaveIn and DeleteIn
 * do the disk work; KestSavingFile hands its own folder to the same helpers. Paths are worked out
 * anew at each call from the static settings, so a later change of defaultMode or the root folder
 * makes calls look for other files.
 */
namespace Game;

/// <summary>Text files that the game keeps between runs; "d" behind the ending marks an enciphered one.</summary>
public class KestPersistentFile : KestFile
{
    /// <summary>
    /// The callback repeats the starting values of the three properties, so a change to one of
    /// those has to be made here too.
    /// </summary>
    static KestPersistentFile() =>
        Engine.OnReset(() =>
        {
            defaultMode = EncryptionMode.Normal;
            saveClearTextWhenUseEncryption = false;
            rootDirName = "";
        });

    public static EncryptionMode defaultMode { get; set; } = EncryptionMode.Normal;

    /// <summary>Whether each enciphered file gets a plain copy beside it, for a look while developing.</summary>
    public static bool saveClearTextWhenUseEncryption { get; set; }

    /// <summary>Folder below the data folder that holds all files; empty for none.</summary>
    public static string rootDirName { get; private set; } = "";

    public static bool encryption => defaultMode != EncryptionMode.None;
    public static string postfixAdd => encryption ? "d" : "";
    public static string dataPath => Below(Storage.dataFolder, rootDirName);

    /// <summary>
    /// Without encryption postfixAdd is empty, and a plain copy would get the very path of the file
    /// itself.
    /// </summary>
    private static bool hasPlainCopy => encryption && saveClearTextWhenUseEncryption;

    public static void SetRootDir(string rootDir)
    {
        rootDirName = rootDir;
        // Runs after the assignment because dataPath is worked out from rootDirName.
        if (rootDir != "") Directory.CreateDirectory(dataPath);
    }

    public static void Init()
    {
    }

    /// <summary>
    /// Takes the full name with its ending, whereas the overload below builds it: "a" and "txt"
    /// look for "a.txtd" while encryption is on.
    /// </summary>
    public static bool Exists(string fileName) => File.Exists($"{dataPath}/{fileName}");
    public static bool Exists(string fileName, string postfix) => File.Exists(PathOf(dataPath, fileName, postfix));
    public static bool ExistsDir(string dirName) => Directory.Exists($"{dataPath}/{dirName}");
    public static void CheckDir(string dirName) => Directory.CreateDirectory($"{dataPath}/{dirName}");

    public static void Save(string filePath, string postfix, string dataStr) => Save(filePath, postfix, dataStr, defaultMode);

    public static void Save(string filePath, string postfix, string dataStr, EncryptionMode encryptionMode) =>
        SaveIn(dataPath, filePath, postfix, dataStr, encryptionMode, hasPlainCopy);

    public static string? Load(string filePath, string postfix) => Load(filePath, postfix, defaultMode);

    /// <summary>
    /// The mode doesn't touch the path, whose ending follows defaultMode, so the caller has to pass
    /// the mode that the file was saved with.
    /// </summary>
    public static string? Load(string filePath, string postfix, EncryptionMode encryptionMode) =>
        LoadTextFromFile(PathOf(dataPath, filePath, postfix), encryptionMode);

    public static void Delete(string fileName, string postfix) => DeleteIn(dataPath, fileName, postfix, hasPlainCopy);

    /// <summary>Names, without folder and ending, of the files whose names end in this postfix.</summary>
    public static string[] GetFileName(string dirName, string postfix) =>
        [.. GetFileNames($"{dataPath}/{dirName}", $"*{postfix}{postfixAdd}").Select(name => Path.GetFileNameWithoutExtension(name))];

    protected static string Below(string folder, string name) => name == "" ? folder : $"{folder}/{name}";
    protected static string PathOf(string folder, string name, string postfix) => PlainPathOf(folder, name, postfix) + postfixAdd;

    protected static void SaveIn(string folder, string name, string postfix, string text, EncryptionMode mode, bool withPlainCopy)
    {
        SaveTextToFile(PathOf(folder, name, postfix), text, mode);
        if (withPlainCopy) SaveTextToFile(PlainPathOf(folder, name, postfix), text, EncryptionMode.None);
    }

    /// <summary>
    /// File.Delete accepts a file that isn't there, so a missing copy is no error.
    /// </summary>
    protected static void DeleteIn(string folder, string name, string postfix, bool withPlainCopy)
    {
        File.Delete(PathOf(folder, name, postfix));
        if (withPlainCopy) File.Delete(PlainPathOf(folder, name, postfix));
    }

    private static string PlainPathOf(string folder, string name, string postfix) => $"{folder}/{name}.{postfix}";
}
