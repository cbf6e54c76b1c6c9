using System.Xml.Serialization;

namespace Game;

/// <summary>A tech of the player's research tree.</summary>
[XmlType("Tech")]
public class InfoTalentTech
{
    [XmlAttribute] public QXTalentTechType type;
    [XmlAttribute] public int id;
    [XmlAttribute] public QXTalentTechClassify classify;
    [XmlAttribute] public int maxLevel;

    /// <summary>What the first to third characteristic is worth for each level of the tech.</summary>
    [XmlAttribute] public float value, value2, value3;

    /// <summary>What must be learnt before: a tech, "Classify" and a branch, or "ClassifyAll"; empty for nothing.</summary>
    [XmlAttribute] public string front = "";

    /// <summary>The level, or sum of levels, that it takes.</summary>
    [XmlAttribute] public int frontParam;

    /// <summary>What the characteristics gain with each base level of the player, for each level of the tech.</summary>
    [XmlAttribute] public float valueLevelUpAdd, value2LevelUpAdd, value3LevelUpAdd;

    /// <summary>What it needs is a sum of levels, not a single tech.</summary>
    public bool needsPoints => front.StartsWith("Classify", StringComparison.Ordinal);
}
