using System.Xml.Serialization;

namespace Game;

/// <summary>One thing that a player gets, as tables and servers describe it. Which fields count depends on the kind of reward.</summary>
[XmlType("Reward")]
public class InfoReward : InfoGoods
{
    /// <summary>The least of a random amount; below 1 the amount is fixed.</summary>
    [XmlAttribute] public int randomMinAmout = -1;

    /// <summary>From 1 on, a random amount is a multiple of its least one.</summary>
    [XmlAttribute] public int randomAlign = 1;

    [XmlAttribute] public RewardPartMode partMode = RewardPartMode._Error;
    [XmlElement("PartData")] public InfoPartData? partData;
    [XmlAttribute] public int partStar;
    [XmlAttribute] public string partTemplate = "";

    public InfoReward()
    {
    }

    public InfoReward(Json data) : base(data)
    {
        var record = new TwoNameReader(data);
        partStar = record.Int("partStar", "ps", partStar);
        partMode = record.Enum("partMode", "pm", partMode);
        if (record.Find("partData", "pd") is { } part) partData = new InfoPartData(part);
        partTemplate = record.Text("partTemplate", "pt", partTemplate);
    }

    /// <summary>The amount of one grant that follows no formula.</summary>
    public int RandomValue(int alignDefault)
    {
        if (randomMinAmout < 1) return amount;
        var drawn = KestRandom.RangeInt(randomMinAmout, amount + 1);
        var step = randomAlign >= 1 ? randomMinAmout : alignDefault;
        return step >= 1 ? drawn / step * step : drawn;
    }

    /// <summary>A record of its own, which shares only the parts that never change.</summary>
    public InfoReward Clone() => (InfoReward)MemberwiseClone();
}
