using System.Xml;
using static Game.KestFile;

namespace Game;

/// <summary>Reads the content that comes with the game, by path without extension; what isn't there is null.</summary>
public static class KestResourceLoad
{
    public static T? LoadAsset<T>(string fileName) where T : EngineObject => Assets.Load<T>(fileName);

    public static string? LoadText(string fileName) => LoadAsset<TextAsset>(fileName)?.text;

    public static T? LoadXmlData<T>(string fileName) => (T?)LoadXmlData(fileName, typeof(T));

    public static object? LoadXmlData(string fileName, Type type) =>
        LoadAsset<TextAsset>(fileName) is { } asset ? KestXmlSerialize.Deserialize(fileName, asset.bytes, EncryptionMode.None, type) : null;

    public static XmlDocument? LoadXmlDoc(string fileName) =>
        LoadAsset<TextAsset>(fileName) is { } asset ? KestXmlRead.ReadContent(fileName, asset.bytes, EncryptionMode.None) : null;

    /// <summary>Hands over the name and the record of each text in a folder; the record is null when the text holds none.</summary>
    public static void LoadAllXmlData<T>(string dirPath, Action<string, T?> action) =>
        LoadAllXmlData(dirPath, (name, data) => action(name, (T?)data), typeof(T));

    public static void LoadAllXmlData(string dirPath, Action<string, object?> action, Type type)
    {
        foreach (var asset in Assets.LoadAll<TextAsset>(dirPath))
            action(asset.name, KestXmlSerialize.Deserialize($"{dirPath}/{asset.name}", asset.bytes, EncryptionMode.None, type));
    }

    /// <summary>The documents of a folder by their names; what is no XML is left out.</summary>
    public static Dictionary<string, XmlDocument> LoadAllXmlDoc(string dirName)
    {
        var found = new Dictionary<string, XmlDocument>();
        foreach (var asset in Assets.LoadAll<TextAsset>(dirName))
            if (KestXmlRead.ReadContent($"{dirName}/{asset.name}", asset.bytes, EncryptionMode.None) is { } doc) found[asset.name] = doc;
        return found;
    }
}
