using System.Xml.Serialization;

namespace Game;

/// <summary>One entry of a cost, as tables and servers describe it.</summary>
[XmlType("Consume")]
public class InfoConsume
{
    private const int noRelativeStar = -999;

    [XmlAttribute] public PartRType partRType = PartRType._Error;
    [XmlAttribute] public PartSub partSub;

    /// <summary>Tells the amount, if it is there.</summary>
    [XmlElement("Growth")] public InfoNumberGrowth? growth;

    /// <summary>The entry of random data that tells more; below 0 for none.</summary>
    [XmlAttribute] public int randomDataId = -1;

    [XmlAttribute] public RewardClazz clazz;
    [XmlAttribute] public string name = "";

    /// <summary>The quality that it must have; -1 for any.</summary>
    [XmlAttribute] public int quality = -1;

    [XmlAttribute] public int amount;
    [XmlAttribute] public string condition = "";

    /// <summary>The stars that a part must have, counted from those of the part that it is paid for.</summary>
    [XmlAttribute] public int partStarRelative = noRelativeStar;

    /// <summary>The stars that a part must have; below 0 for any.</summary>
    [XmlAttribute] public int partStar = -1;

    public InfoConsume()
    {
    }

    /// <summary>Reads what a server sent; each field has a long and a short name.</summary>
    public InfoConsume(Json data)
    {
        var record = new TwoNameReader(data);
        clazz = record.Enum("clazz", "c", clazz);
        name = record.Text("name", "n", name);
        amount = record.Int("amount", "a", amount);
        quality = record.Int("quality", "q", quality);
        partStar = record.Int("partStar", "ps", partStar);
        condition = record.Text("condition", "co", condition);
        partStarRelative = record.Int("partStarRelative", "psr", partStarRelative);
        partRType = record.Enum("partRType", "pr", partRType);
        partSub = record.Enum("partSub", "psub", partSub);
        if (record.Find("growth", "Growth") is { } formula) growth = new InfoNumberGrowth(formula);
    }

    public bool isRandom => randomDataId >= 0;
    public bool hasStarRelative => partStarRelative != noRelativeStar;
    public bool hasStar => partStar >= 0;

    /// <summary>The amount at x, mostly a level, and y, a quality.</summary>
    public int GetAmount(int x, int y) => growth?.Calc(x, y) ?? amount;
}
