using System.Xml;

namespace Game;

/// <summary>Finds elements in the documents of definitions.</summary>
internal static class XmlDocs
{
    /// <summary>The first element at a path such as "Info/Engine"; null when there is none.</summary>
    public static XmlElement? Find(this XmlNode? node, string path) => node?.SelectSingleNode(path) as XmlElement;

    public static IEnumerable<XmlElement> FindAll(this XmlNode node, string path) => node.SelectNodes(path)!.OfType<XmlElement>();

    /// <summary>A colour as RRGGBBAA; transparent black when it is missing or empty.</summary>
    public static Color ReadTint(XmlElement? element, string name) => KestColor.HexStrToColor(KestXmlUtils.ReadAttrStr(element, name, ""));
}
