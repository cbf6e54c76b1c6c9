using System.Xml.Serialization;

namespace Game;

/// <summary>One quality and amount in which the rewards of a category come.</summary>
[XmlType("Item")]
public class ConfigRewardRandomItem : RandomRewardChance
{
    /// <summary>Of blueprints their rarity, of collections the group to draw from.</summary>
    [XmlAttribute] public string subclass = "";

    [XmlAttribute] public int quality = -1;

    /// <summary>The range of the count; of money, shares of what the battle is worth.</summary>
    [XmlAttribute] public float min, max;

    /// <summary>Counts are cut off to a multiple of it; below 1 they stay.</summary>
    [XmlAttribute] public int align;

    /// <summary>From this content level on it is no longer drawn; below 1 for none.</summary>
    [XmlAttribute] public int CLevelMax = -1;

    public int RandomCount() => Draw(Numbers.Truncate(min), Numbers.Truncate(max) + 1);
    public int RandomCount(int moneyRewardBase) => Draw(Numbers.Truncate(min * moneyRewardBase), Numbers.Truncate(max * moneyRewardBase));

    internal bool Fits(int MFLevel, int CLevel) => IsReached(MFLevel, CLevel) && (CLevelMax < 1 || CLevel < CLevelMax);

    private int Draw(int least, int beyond) => KestGrowthFormulaCalc.Align(KestRandom.Range(least, beyond), align);
}
