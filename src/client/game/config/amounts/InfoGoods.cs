using System.Xml.Serialization;

namespace Game;

/// <summary>What the descriptions of rewards and costs have in common.</summary>
public abstract class InfoGoods
{
    [XmlAttribute] public RewardClazz clazz;
    [XmlAttribute] public string name = "";

    /// <summary>-1 for any.</summary>
    [XmlAttribute] public int quality = -1;

    [XmlAttribute] public int amount;

    /// <summary>Tells the amount, if it is there.</summary>
    [XmlElement("Growth")] public InfoNumberGrowth? growth;

    [XmlAttribute] public PartRType partRType = PartRType._Error;

    /// <summary>The entry of random data that tells more; below 0 for none.</summary>
    [XmlAttribute] public int randomDataId = -1;

    protected InfoGoods()
    {
    }

    /// <summary>Reads what a server sent; each field has a long and a short name.</summary>
    protected InfoGoods(Json data)
    {
        var record = new TwoNameReader(data);
        clazz = record.Enum("clazz", "c", clazz);
        name = record.Text("name", "n", name);
        quality = record.Int("quality", "q", quality);
        amount = record.Int("amount", "a", amount);
        partRType = record.Enum("partRType", "pr", partRType);
    }

    public bool isRandom => randomDataId >= 0;

    /// <summary>The amount at x, mostly a level, and y, a quality.</summary>
    public int GetAmount(int x, int y) => growth?.Calc(x, y) ?? amount;
}
