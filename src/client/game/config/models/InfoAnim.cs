using System.Xml.Serialization;

namespace Game;

/// <summary>One animation of a model.</summary>
[XmlType("Anim")]
public class InfoAnim
{
    [XmlAttribute] public string name = "";
    [XmlAttribute] public bool isSpriteAnim;
    [XmlAttribute] public string animator = "";
    [XmlAttribute] public AnimType type;
    [XmlAttribute] public float execTimePoint = 0.5f;
    [XmlAttribute] public string parameter = "";
    [XmlAttribute] public float duration = 1;
}

/// <summary>The animations of a model by name.</summary>
public class InfoAnimList() : NamedRecords<InfoAnim>("Anim");
