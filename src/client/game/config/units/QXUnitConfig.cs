using System.Xml.Serialization;

namespace Game;

/// <summary>What a unit costs in a lane battle and what it is good for.</summary>
[XmlType("Item")]
public class QXUnitConfig
{
    [XmlAttribute] public string name = "";
    [XmlAttribute] public int buildPoint;

    /// <summary>Above 0 it counts, instead of the build points, how many units a budget buys.</summary>
    [XmlAttribute] public int buildSkillPoint;

    [XmlAttribute] public bool isBoss;

    /// <summary>The class that steers it; "Lua_" before it names a script's.</summary>
    [XmlAttribute] public string ai = "QXUnitAI";

    [XmlAttribute] public QXUnitPosition position, position2;
    [XmlAttribute] public float strength = 1;

    /// <summary>How many of it a battle allows.</summary>
    [XmlAttribute] public int limitCount;

    /// <summary>"Attack", "Defence", "Support" or nothing.</summary>
    [XmlAttribute] public string mainPosition = "";
}
