using System.Xml.Serialization;

namespace Game;

/// <summary>Effects and animations that a model plays together.</summary>
[XmlType("UseCombin")]
public class InfoUseCombin
{
    /// <summary>In the file an attribute, by which the list finds the entry, or an element.</summary>
    [XmlAttribute] public string name = "";

    [XmlElement("execTimePoint")] public float execTimePoint = -1;
    [XmlElement("Item")] public List<InfoUseCombinItem> items = [];

    [XmlElement("name")]
    public string nameElement
    {
        get => name;
        set => name = value;
    }
}

/// <summary>One effect or animation of a combination.</summary>
public class InfoUseCombinItem
{
    public const string Type_Effect = "Effect";
    public const string Type_Anim = "Anim";

    public string type = "", name = "";
    public float delay;
    public string playKey = "";
}

/// <summary>The combinations of a model or skill by name.</summary>
public class InfoUseCombinList() : NamedRecords<InfoUseCombin>("UseCombin");
