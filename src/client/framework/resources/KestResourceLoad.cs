using System.Xml;

namespace Game;

/// <summary>Reads the content that comes with the game, by path without extension; what isn't there is null.</summary>
public static class KestResourceLoad
{
    public static T? LoadAsset<T>(string fileName) where T : EngineObject => Assets.Load<T>(fileName);

    public static string? LoadText(string fileName) => LoadAsset<TextAsset>(fileName)?.text;

    public static XmlDocument? LoadXmlDoc(string fileName)
    {
        if (LoadText(fileName) is not { } text) return null;
        try
        {
            var doc = new XmlDocument();
            doc.LoadXml(text);
            return doc;
        }
        catch (XmlException error)
        {
            KestLog.Debug2($"{fileName}: {error.Message}");
            return null;
        }
    }
}
