using System.Xml.Serialization;

namespace Game;

/// <summary>A unit of a table with its level and star.</summary>
public class DataGenericUnit
{
    [XmlAttribute] public string name = "";
    [XmlAttribute] public int level;
    [XmlAttribute] public int star;

    /// <summary>For scripts.</summary>
    [XmlIgnore] public int fleetArrayCount;

    public DataGenericUnit() { }
    public DataGenericUnit(string name, int level, int star)
    {
        this.name = name;
        this.level = level;
        this.star = star;
    }

    public virtual int GetScore() => GetScore_(name, level, star);

    /// <summary>The score of a unit that nobody owns.</summary>
    public static int GetScore_(string name, int level, int star)
    {
        const float growthPerLevel = 0.1f;
        var growth = (level - 1) * growthPerLevel + star * growthPerLevel * ConfigPartGrowth._.StarUpAddFactor + 1;
        return Numbers.Truncate(MathF.Ceiling(ConfigGenericUnit._.ScoreUnitBase * growth));
    }
}
