using System.Xml.Serialization;

namespace Game;

/// <summary>Costs as one entry of a table.</summary>
public sealed class ConfigConsumeList
{
    [XmlElement("Consume")] public List<InfoConsume> consumes = [];
}
