using System.Xml.Serialization;

namespace Game;

/// <summary>A number and a text that the server keeps for the client.</summary>
[XmlType("PlayerState")]
public class InfoPlayerState : PlayerThing<InfoPlayerState, InfoPlayerStateList>
{
    /// <summary>What it is for new players.</summary>
    [XmlAttribute] public int defaultInt;

    [XmlAttribute] public string defaultStr = "";

    public static InfoPlayerStateList stateDict => byName;
    public static IReadOnlyDictionary<int, InfoPlayerState> stateDictById => byId;
}

/// <summary>All states by name.</summary>
[XmlRoot("PlayerStateList")]
public class InfoPlayerStateList : KestXmlDictionary_Item<InfoPlayerState>;
