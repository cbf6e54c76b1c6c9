using System.Xml;

namespace Game;

/// <summary>Reads the content that comes with the game, by path without extension; what isn't there is null.</summary>
public static class KestResourceLoad
{
    public static T? LoadAsset<T>(string fileName) where T : EngineObject => Assets.Load<T>(fileName);

    public static string? LoadText(string fileName) => LoadAsset<TextAsset>(fileName)?.text;

    public static XmlDocument? LoadXmlDoc(string fileName) =>
        LoadAsset<TextAsset>(fileName) is { } asset ? KestXmlRead.ReadBytes(asset.bytes, null, KestFile.EncryptionMode.None) : null;
}
