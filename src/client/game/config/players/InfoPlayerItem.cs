using System.Xml.Serialization;

namespace Game;

/// <summary>A kind of things that a player collects and uses up, such as keys and materials.</summary>
[XmlType("PlayerItem")]
public class InfoPlayerItem : PlayerThing<InfoPlayerItem, InfoPlayerItemList>
{
    /// <summary>For the scripts: how and whether it is used, and whether it hides when there is none.</summary>
    [XmlAttribute] public string? useType;

    [XmlAttribute] public bool luaUse, autoHide;
    [XmlAttribute] public bool useEnable = true;

    [XmlAttribute] public int quality;
    [XmlAttribute] public float sort;

    /// <summary>Rewards that lead beyond it are refused.</summary>
    [XmlAttribute] public int maxCount = 999999;

    public static InfoPlayerItemList itemDict => byName;
    public static IReadOnlyDictionary<int, InfoPlayerItem> itemDictById => byId;
}

/// <summary>The kinds of items by name.</summary>
[XmlRoot("PlayerItemList")]
public class InfoPlayerItemList : KestXmlDictionary_Item<InfoPlayerItem>;
