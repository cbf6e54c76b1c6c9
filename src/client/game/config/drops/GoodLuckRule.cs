using System.Xml.Serialization;

namespace Game;

/// <summary>How bad luck is made up for: each miss brings points, and enough of them bring the chance of something good.</summary>
public abstract class GoodLuckRule(int point, float prob)
{
    /// <summary>The points from which on there is a chance.</summary>
    [XmlAttribute] public int point = point;

    /// <summary>The chance in percent at these points; it grows with them.</summary>
    [XmlAttribute] public float prob = prob;

    /// <summary>What is left of the points when something good comes by itself.</summary>
    [XmlAttribute] public float reduceScale = 0.5f;

    /// <summary>For how many hours the rule rests after it has struck.</summary>
    [XmlAttribute] public float cdHourMin = 12, cdHourMax = 14;
}

/// <summary>The rule for battles, which bring more points the harder they are for the player.</summary>
public class ConfigGoodLuckDrop() : GoodLuckRule(point: 9999, prob: 35)
{
    /// <summary>The points of a battle at the bottom and at the top of the window.</summary>
    [XmlAttribute] public int stepMin = 1, stepMax = 2;

    /// <summary>The window of content levels, counted from the player's own; below it a battle brings nothing.</summary>
    [XmlAttribute] public float CLevelRelativeReqMin, CLevelRelativeMax;
}

/// <summary>The rule for one sort of chests.</summary>
[XmlType("ChestGoodLuck")]
public class ConfigGoodLuckOpenChest() : GoodLuckRule(point: 0, prob: 0)
{
    [XmlAttribute] public string name = "";

    /// <summary>The points of one opening.</summary>
    [XmlAttribute] public int step;

    /// <summary>The state in which the server keeps the points.</summary>
    [XmlAttribute] public string playerState = "";
}
