/*
 * Finds text assets by folder and file name and parses their bytes as unencrypted XML, into
 * records or raw documents; a single asset that isn't found gives null or default instead of an
 * exception.
 */
using System.Xml;

namespace Game;

/// <summary>Reads tables from the content that comes with the game, until the resource manager does it.</summary>
internal sealed class TableResources
{
    public T? LoadXmlData<T>(string path, string file) => Assets.Load<TextAsset>($"{path}/{file}") is { } asset ? Read<T>($"{path}/{file}", asset) : default;
    public string? LoadText(string path, string file, string postfix = "") => Assets.Load<TextAsset>($"{path}/{file}")?.text;
    public T? LoadAsset<T>(string path, string file) where T : EngineObject => Assets.Load<T>($"{path}/{file}");

    /// <summary>
    /// The action must cope with a null record, as Tables.LoadFolder does by throwing inside its
    /// own try.
    /// </summary>
    public void LoadAllXmlData<T>(string dirPath, Action<string, T?> action)
    {
        foreach (var asset in Assets.LoadAll<TextAsset>(dirPath)) action(asset.name, Read<T>($"{dirPath}/{asset.name}", asset));
    }

    public Dictionary<string, XmlDocument> LoadAllXmlDoc(string dirPath)
    {
        var docs = new Dictionary<string, XmlDocument>();
        // Documents that come back null are left out, and of two assets with one name the later
        // stays.
        foreach (var asset in Assets.LoadAll<TextAsset>(dirPath))
            if (KestXmlRead.ReadBytes(asset.bytes, null, KestFile.EncryptionMode.None) is { } doc) docs[asset.name] = doc;
        return docs;
    }

    private static T? Read<T>(string name, TextAsset asset) => KestXmlSerialize.Deserialize<T>(name, asset.bytes, KestFile.EncryptionMode.None);
}
