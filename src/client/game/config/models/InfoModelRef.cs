using System.Xml.Serialization;

namespace Game;

/// <summary>A model, and how it is shown here.</summary>
[XmlType("ModelRef")]
public class InfoModelRef
{
    [XmlAttribute] public string name = "";
    [XmlAttribute] public float scale;
    [XmlAttribute] public string color = "", skin = "";
}

/// <summary>A model that goes by the art style of a faction, and how it is shown here.</summary>
[XmlType("ModelStyleRef")]
public class InfoModelStyleRef
{
    [XmlAttribute] public string name = "";
    [XmlAttribute] public float scale = -1;
    [XmlAttribute] public string color = "", skin = "";
}
