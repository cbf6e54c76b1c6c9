using System.Xml.Serialization;

namespace Game;

/// <summary>One entry of a cost, as tables and servers describe it.</summary>
[XmlType("Consume")]
public class InfoConsume : InfoGoods
{
    private const int noRelativeStar = -999;

    [XmlAttribute] public PartSub partSub;
    [XmlAttribute] public string condition = "";

    /// <summary>The stars that a part must have, counted from those of the part that it is paid for.</summary>
    [XmlAttribute] public int partStarRelative = noRelativeStar;

    /// <summary>The stars that a part must have; below 0 for any.</summary>
    [XmlAttribute] public int partStar = -1;

    public InfoConsume()
    {
    }

    public InfoConsume(Json data) : base(data)
    {
        var record = new TwoNameReader(data);
        partStar = record.Int("partStar", "ps", partStar);
        condition = record.Text("condition", "co", condition);
        partStarRelative = record.Int("partStarRelative", "psr", partStarRelative);
        partSub = record.Enum("partSub", "psub", partSub);
        if (record.Find("growth", "Growth") is { } formula) growth = new InfoNumberGrowth(formula);
    }

    public bool hasStarRelative => partStarRelative != noRelativeStar;
    public bool hasStar => partStar >= 0;
}
