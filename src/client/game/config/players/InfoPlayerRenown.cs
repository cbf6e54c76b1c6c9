using System.Xml.Serialization;

namespace Game;

/// <summary>Stand-in: a kind of renown.</summary>
[XmlType("PlayerRenown")]
public class InfoPlayerRenown : PlayerThing<InfoPlayerRenown, InfoPlayerRenownList>
{
    public int maxCount => 9999;
}

/// <summary>The kinds of renown by name.</summary>
[XmlRoot("PlayerRenownList")]
public class InfoPlayerRenownList : KestXmlDictionary_Item<InfoPlayerRenown>;
