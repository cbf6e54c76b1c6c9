using System.Xml;
using System.Xml.Schema;
using System.Xml.Serialization;

namespace Game;

/// <summary>The attributes of one XML element as named values.</summary>
public class KestXmlParam : TextDictionary, IXmlSerializable
{
    /// <summary>A copy of the attribute "name".</summary>
    public string name { get; set; } = "";

    public XmlSchema? GetSchema() => null;

    public void ReadXml(XmlReader reader)
    {
        origin = FieldValue.Origin(reader.BaseURI, reader.LocalName);
        while (reader.MoveToNextAttribute()) Add(reader.LocalName, reader.Value);
        reader.MoveToElement();
        name = GetStr("name", name)!;
        reader.Read();
    }

    public virtual void WriteXml(XmlWriter writer)
    {
    }
}
