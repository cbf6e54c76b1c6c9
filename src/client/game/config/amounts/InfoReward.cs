using System.Xml.Serialization;

namespace Game;

/// <summary>One thing that a player gets, as tables and servers describe it. Which fields count depends on the kind of reward.</summary>
[XmlType("Reward")]
public class InfoReward
{
    /// <summary>The least of a random amount; below 1 the amount is fixed.</summary>
    [XmlAttribute] public int randomMinAmout = -1;

    /// <summary>From 1 on, a random amount is a multiple of its least one.</summary>
    [XmlAttribute] public int randomAlign = 1;

    [XmlAttribute] public RewardPartMode partMode = RewardPartMode._Error;
    [XmlAttribute] public PartRType partRType = PartRType._Error;
    [XmlElement("PartData")] public InfoPartData? partData;

    /// <summary>Tells the amount, if it is there.</summary>
    [XmlElement("Growth")] public InfoNumberGrowth? growth;

    /// <summary>The entry of random data that tells more; below 0 for none.</summary>
    [XmlAttribute] public int randomDataId = -1;

    [XmlAttribute] public int quality = -1;
    [XmlAttribute] public int amount;
    [XmlAttribute] public int partStar;
    [XmlAttribute] public RewardClazz clazz;
    [XmlAttribute] public string name = "";
    [XmlAttribute] public string partTemplate = "";

    public InfoReward()
    {
    }

    /// <summary>Reads what a server sent; each field has a long and a short name.</summary>
    public InfoReward(Json data)
    {
        var record = new TwoNameReader(data);
        clazz = record.Enum("clazz", "c", clazz);
        name = record.Text("name", "n", name);
        amount = record.Int("amount", "a", amount);
        quality = record.Int("quality", "q", quality);
        partStar = record.Int("partStar", "ps", partStar);
        partMode = record.Enum("partMode", "pm", partMode);
        if (record.Find("partData", "pd") is { } part) partData = new InfoPartData(part);
        partTemplate = record.Text("partTemplate", "pt", partTemplate);
        partRType = record.Enum("partRType", "pr", partRType);
    }

    public bool isRandom => randomDataId >= 0;

    /// <summary>The amount of one grant that follows no formula.</summary>
    public int RandomValue(int alignDefault)
    {
        if (randomMinAmout < 1) return amount;
        var drawn = KestRandom.RangeInt(randomMinAmout, amount + 1);
        var step = randomAlign >= 1 ? randomMinAmout : alignDefault;
        return step >= 1 ? drawn / step * step : drawn;
    }

    /// <summary>The amount at x, mostly a level, and y, a quality.</summary>
    public int GetAmount(int x, int y) => growth?.Calc(x, y) ?? amount;

    /// <summary>A record of its own, which shares only the parts that never change.</summary>
    public InfoReward Clone() => (InfoReward)MemberwiseClone();
}
