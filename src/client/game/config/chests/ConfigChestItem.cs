using System.Xml.Serialization;

namespace Game;

/// <summary>
/// One thing that a chest can hold. Scripts draw among them; <see cref="RewardFactory.CreateFromChest"/> makes the reward.
/// </summary>
[XmlType("Item")]
public class ConfigChestItem
{
    /// <summary>
    /// "Part", "Blueprint", "Money", "Bill", "Reward"; or "PlayerItem.", "PlayerCollection.", "PlayerRenown." and a name.
    /// </summary>
    [XmlAttribute] public string type = "";

    /// <summary>For the scripts: its weight, the counts that they show, and for whom it is drawn.</summary>
    [XmlAttribute] public float prob;

    [XmlAttribute] public int showMin, showMax = 1;
    [XmlAttribute] public int CLevelReq, CLevelMax = -1, playerBaseLevelReq;

    [XmlAttribute] public int quality = 1;

    /// <summary>The range of the count, and the multiple that it is cut off to.</summary>
    [XmlAttribute] public int min, max, align = 1;

    /// <summary>Of money: what each level of the player's base adds.</summary>
    [XmlAttribute] public float addition;

    /// <summary>Of blueprints.</summary>
    [XmlAttribute] public UnitRarity rarity;

    /// <summary>Of parts: their kinds, apart by "|"; empty for all.</summary>
    [XmlAttribute] public string partRType = "";

    /// <summary>Of collections: the group to draw from.</summary>
    [XmlAttribute] public string subclass = "";

    [XmlElement("Reward")] public InfoReward? reward;

    /// <summary>If it is there, one of its rewards comes in place of what the type says.</summary>
    [XmlElement("Pool")] public ConfigChestPool? extraPool;

    /// <param name="alignDefault">The multiple for an item that has none.</param>
    public int RandomValue(int alignDefault) =>
        KestGrowthFormulaCalc.Align(KestRandom.Range(min, max + 1), align >= 1 ? align : alignDefault);
}

/// <summary>Rewards of which one is drawn.</summary>
public class ConfigChestPool
{
    /// <summary>None for equal chances, else one with a "prob" for each reward.</summary>
    [XmlElement("Weight")] public KestXmlParam[] weights = [];

    [XmlElement("Reward")] public InfoReward[] rewards = [];
}
