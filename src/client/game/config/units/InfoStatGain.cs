using System.Xml.Serialization;

namespace Game;

/// <summary>What one stat point of a unit raises.</summary>
[XmlType("StatGain")]
public class InfoStatGain
{
    /// <summary>By stat point.</summary>
    private static InfoStatGainList gainList = [];

    [XmlElement("Item")] public List<Item> items = [];

    public static bool Init() => Tables.Load<InfoStatGainList>(Tables.define, "StatGain", table => gainList = table, nameof(InfoStatGain));
    public static InfoStatGain? Get(int stat) => stat >= 0 && stat < gainList.Count ? gainList[stat] : null;

    /// <summary>A value that is raised, by percent of its base and by a fixed amount.</summary>
    public class Item
    {
        [XmlAttribute] public StatGainType type;
        [XmlAttribute] public float percent, fix;
    }
}

/// <summary>The gains by stat point.</summary>
[XmlRoot("StatGainList")]
public class InfoStatGainList : List<InfoStatGain>;
