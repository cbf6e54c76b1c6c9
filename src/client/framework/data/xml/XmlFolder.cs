/*
 * Maps file names to paths in the folder that TFolder names, and passes them on to KestXmlRead for
 * documents or to KestXmlSerialize for records. TFolder is the subclass itself, whose static
 * members give the folder and the wish for plain copies. The encryption switch of
 * KestPersistentFile decides ending and copies anew at each call, so files saved under one setting
 * aren't found under the other. Loading takes the file with the current ending and doesn't look at
 * a plain copy.
 */
using System.Xml;

namespace Game;

/// <summary>The XML files of one folder; the class that names the folder gets all operations from here.</summary>
public abstract class XmlFolder<TFolder> where TFolder : XmlFolder<TFolder>, IXmlFolder
{
    private const string clearTextPostfix = ".xml";

    public static string postfix => KestPersistentFile.encryption ? ".xd" : clearTextPostfix;

    private static KestFile.EncryptionMode mode => KestPersistentFile.defaultMode;
    /// <summary>
    /// Without encryption the main file already ends in ".xml", so a copy would have the same path.
    /// </summary>
    private static bool hasPlainCopy => KestPersistentFile.encryption && TFolder.wantsPlainCopy;

    public static bool Exists(string fileName) => File.Exists(PathOf(fileName));
    public static bool ExistsDir(string dirName) => Directory.Exists($"{TFolder.folder}/{dirName}");

    public static void Delete(string fileName)
    {
        File.Delete(PathOf(fileName));
        if (hasPlainCopy) File.Delete(PlainPathOf(fileName));
    }

    /// <summary>Names, without folder and ending, of the files of a folder.</summary>
    public static string[] GetFileName(string dirName) => [.. PathsIn(dirName).Select(path => Path.GetFileNameWithoutExtension(path))];

    /// <summary>
    /// With a root name a missing or unreadable file gives a new document with that root; with null
    /// it gives null.
    /// </summary>
    public static XmlDocument? LoadDoc(string fileName, string? createRootName) =>
        KestXmlRead.ReadFile(PathOf(fileName), createRootName, mode);

    /// <summary>The documents of a folder by file name; what isn't XML is left out.</summary>
    public static Dictionary<string, XmlDocument> LoadAllDoc(string path)
    {
        var docs = new Dictionary<string, XmlDocument>();
        // No root name is passed, so an unreadable file comes back as null and is skipped instead
        // of appearing as an empty document.
        foreach (var file in PathsIn(path))
            if (KestXmlRead.ReadFile(file, null, mode) is { } doc) docs.Add(Path.GetFileNameWithoutExtension(file), doc);
        return docs;
    }

    public static void SaveDoc(XmlDocument doc, string fileName)
    {
        KestXmlRead.WriteFile(doc, PathOf(fileName), mode);
        if (hasPlainCopy) KestXmlRead.WriteFile(doc, PlainPathOf(fileName), KestFile.EncryptionMode.None);
    }

    public static object? LoadData(string fileName, Type type) => KestXmlSerialize.Deserialize(PathOf(fileName), mode, type);
    public static T? LoadData<T>(string fileName) => (T?)LoadData(fileName, typeof(T));

    /// <summary>Hands over name and record of each file of a folder, also when it gave no record.</summary>
    public static void LoadAllData(string dirPath, Action<string, object?> action, Type type)
    {
        // Files are read one at a time: the action has finished with one record before the next
        // file is opened, and an exception from it ends the loop.
        foreach (var file in PathsIn(dirPath))
            action(Path.GetFileNameWithoutExtension(file), KestXmlSerialize.Deserialize(file, mode, type));
    }

    public static void LoadAllData<T>(string dirPath, Action<string, T?> action) =>
        LoadAllData(dirPath, (name, data) => action(name, (T?)data), typeof(T));

    public static void SaveData(object data, string fileName, Type type)
    {
        KestXmlSerialize.Serialize(data, PathOf(fileName), mode, type);
        if (hasPlainCopy) KestXmlSerialize.Serialize(data, PlainPathOf(fileName), KestFile.EncryptionMode.None, type);
    }

    public static void SaveData<T>(T data, string fileName) where T : notnull => SaveData(data, fileName, typeof(T));

    private static string PathOf(string fileName) => $"{TFolder.folder}/{fileName}{postfix}";
    private static string PlainPathOf(string fileName) => $"{TFolder.folder}/{fileName}{clearTextPostfix}";
    /// <summary>
    /// Looks in the named folder but not below it; a folder that doesn't exist throws. With
    /// encryption on, the pattern "*.xd" passes over the plain copies, so no file is taken twice.
    /// </summary>
    private static string[] PathsIn(string dirName) => Directory.GetFiles($"{TFolder.folder}/{dirName}", $"*{postfix}");
}
