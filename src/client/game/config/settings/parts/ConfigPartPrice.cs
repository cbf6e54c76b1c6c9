/*
 * Holds the price table of parts and works out from it the money for raising a part's level and
 * for selling it. Both formulas grow with the square of the level. Selling also turns stars into
 * levels through ConfigPartGrowth.starUpAddFactor, so that table has to be loaded as well.
 */
using System.Xml.Serialization;

namespace Game;

/// <summary>What parts cost and bring.</summary>
[XmlRoot("PartPrice")]
public sealed class ConfigPartPrice
{
    [Entries("Quality", PartQuality.QualityMaxCount)] public required KestXmlFieldInt[] ResolvePrice_BillCostPerStar;
    [Entries("Quality", PartQuality.QualityMaxCount)] public required ConfigRewardList[] Resolve, ResolveMainFrame;
    [Entries("Quality", PartQuality.QualityMaxCount)] public required ConfigConsumeList[] StarUp, StarUpMainFrame;
    public required KestXmlFieldFloat PartLevelUpMoneyCost_BaseValueBaseFactor, PartLevelUpMoneyCost_BaseValueLevelFactor;
    public required KestXmlFieldFloat PartSellPrice_BaseValueBaseFactor, PartSellPrice_BaseValueLevelFactor;
    [Entries("Quality", PartQuality.QualityMaxCount)] public required KestXmlFieldInt[] PartLevelUpMoneyCost_BaseValue;

    public static ConfigPartPrice _ { get; private set; } = null!;

    public static bool Init() => Tables.Load<ConfigPartPrice>(Tables.config, "PartPrice", table => _ = table);

    /// <summary>The money that takes a part to the level; below 1 stands for the level that it has.</summary>
    public static int GetPartLevelUpMoneyCost(DataPart partData, int level)
    {
        var n = (level < 1 ? partData.level : level) - 1;
        // Level 5 gives n = 4 and a multiplier of 3 * 4 + 1 = 13; levels 1 and 2 both give 1.
        return Numbers.Round(
            (_.PartLevelUpMoneyCost_BaseValueBaseFactor + ((n - 1) * n + 1) * _.PartLevelUpMoneyCost_BaseValueLevelFactor)
                * partData.baseValue);
    }

    public static int GetPartSellMoney(DataPart partData)
    {
        var levels = ConfigPartGrowth.starUpAddFactor * partData.star + (partData.level - 1);
        // The level term is not multiplied by the base value. Level 5 with 2 stars at 0.5 counts
        // as 5 levels, which gives 5 * 4 + 1 = 21.
        return Numbers.Round(_.PartSellPrice_BaseValueBaseFactor * (partData.baseValue + _.PartLevelUpMoneyCost_BaseValue[partData.quality])
            + (levels * (levels - 1) + 1) * _.PartSellPrice_BaseValueLevelFactor);
    }
}
