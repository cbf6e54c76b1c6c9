using System.Xml.Serialization;

namespace Game;

/// <summary>A part set and what it grants by the number of its parts.</summary>
[XmlType("PartSet")]
public class InfoPartSet
{
    private static InfoPartSetList sets = [];

    [XmlAttribute] public string name = "";

    /// <summary>How many parts make the full set.</summary>
    [XmlAttribute] public int totalCount = 1;

    [XmlArray("PartNameList"), Entries("PartName")] public KestXmlFieldString[] partNameList = [];
    [XmlArray("PartSetCountCharList"), Entries("Characteristic")] public PartSetCountChar[] charList = [];

    public static bool Init() =>
        Tables.Load<InfoPartSetList>(Tables.define, "PartSet", table => sets = table, nameof(InfoPartSet), mayBeEmpty: false);

    public static InfoPartSet? Get(string name) => sets.GetValueOrDefault(name);

    /// <summary>The set to which a part belongs.</summary>
    public static InfoPartSet? GetWithPartName(string partName) => Get(PartDefine.GetPartSetName(partName));
}

/// <summary>What a set grants from a number of installed parts on.</summary>
[XmlType("Characteristic")]
public class PartSetCountChar
{
    [XmlAttribute] public CharType name;
    [XmlAttribute("base")] public float valueBase;
    [XmlAttribute("levelUp")] public float valueLevelUp;
    [XmlAttribute] public string target = "";
    [XmlAttribute] public int count;
    [XmlAttribute] public CharScope scope;
}

/// <summary>The part sets by name.</summary>
[XmlRoot("PartSetList")]
public class InfoPartSetList : KestXmlDictionary_Item<InfoPartSet>
{
    public InfoPartSetList()
    {
        checkItemName = true;
        itemName = "PartSet";
    }
}
