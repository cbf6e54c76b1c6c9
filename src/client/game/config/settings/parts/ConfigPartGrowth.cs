using System.Xml.Serialization;

namespace Game;

/// <summary>By how much the numbers of a part grow with its level, stars, quality and potential.</summary>
[XmlRoot("PartGrowth")]
public sealed partial class ConfigPartGrowth
{
    public required KestXmlFieldFloat PowerCostLevelUpAddRate, PowerCostStarUpAddRate;
    public required KestXmlFieldFloat PotentialAttrBaseFactor, PotentialAttrLevelUpFactor, PotentialCharBaseFactor,
        PotentialCharLevelUpFactor;
    public required KestXmlFieldFloat StarUpAddFactor, StarUpCharBaseAddPercent, StarUpSkillLevelFactor;
    public required KestXmlFieldFloat SkillAttrAddPercentByPowerLeft, BaseValueSpecialQualityFactor, BaseValueRandomQualityFactor;
    public required KestXmlFieldFloat GenericScoreRandomQualityFactor, GenericScoreRandomQualityAffixBase, GenericScoreSpecialQualityFactor;
    public required KestXmlFieldFloat ScoreBaseValueFactor, ScoreLevelAddRate, ScoreStarCharAddRate, ScoreIlvlAddRate;

    [Entries("Quality", PartQuality.QualityMaxCount)]
    public required KestXmlFieldFloat[] StarUpAddFactorAddByQuality, StarUpAddPotentiaAddByQuality, StarUpCharBaseAddPercentAddByQuality,
        StarUpSkillLevelFactorAddByQuality, StarUpUnlockCharValueAddRate;

    [Entries("PartSub", (int)PartSub.__Count)]
    public required KestXmlFieldFloat[] BaseValuePartSubFactor;

    public static ConfigPartGrowth _ { get; private set; } = null!;

    public static float starUpAddFactor { get; private set; }
    public static float starUpCharBaseAddPercent { get; private set; }
    public static float starUpSkillLevelFactor { get; private set; }
    public static float[] qualityStarUpAddFactor { get; private set; } = [];
    public static float[] qualityPotentialStarUpAddFactor { get; private set; } = [];
    public static float[] qualityStarUpCharBaseAddPercent { get; private set; } = [];
    public static float[] qualityStarUpSkillLevelFactor { get; private set; } = [];
    public static float potentialAttrLevelUpFactor { get; private set; }
    public static float potentiaCharLevelUpFactor { get; private set; }
    public static float potentiaCharBaseFactor { get; private set; }
    public static float powerCostLevelUpAddRate { get; private set; }
    public static float powerCostStarUpAddRate { get; private set; }
    public static float scoreBaseValueFactor { get; private set; }
    public static float scoreLevelAddRate { get; private set; }
    public static float scoreStarCharAddRate { get; private set; }
    public static float scoreIlvlAddRate { get; private set; }

    public static bool Init() => Tables.Load<ConfigPartGrowth>(Tables.config, "PartGrowth", Use);

    private static void Use(ConfigPartGrowth table)
    {
        _ = table;
        starUpAddFactor = table.StarUpAddFactor;
        starUpCharBaseAddPercent = table.StarUpCharBaseAddPercent;
        starUpSkillLevelFactor = table.StarUpSkillLevelFactor;
        qualityStarUpAddFactor = Sums(starUpAddFactor, table.StarUpAddFactorAddByQuality);
        qualityPotentialStarUpAddFactor = Sums(0, table.StarUpAddPotentiaAddByQuality);
        qualityStarUpCharBaseAddPercent = Sums(starUpCharBaseAddPercent, table.StarUpCharBaseAddPercentAddByQuality);
        qualityStarUpSkillLevelFactor = Sums(starUpSkillLevelFactor, table.StarUpSkillLevelFactorAddByQuality);
        potentialAttrLevelUpFactor = table.PotentialAttrLevelUpFactor;
        potentiaCharLevelUpFactor = table.PotentialCharLevelUpFactor;
        potentiaCharBaseFactor = table.PotentialCharBaseFactor;
        powerCostLevelUpAddRate = table.PowerCostLevelUpAddRate;
        powerCostStarUpAddRate = table.PowerCostStarUpAddRate;
        scoreBaseValueFactor = table.ScoreBaseValueFactor;
        scoreLevelAddRate = table.ScoreLevelAddRate;
        scoreStarCharAddRate = table.ScoreStarCharAddRate;
        scoreIlvlAddRate = table.ScoreIlvlAddRate;
    }

    private static float[] Sums(float basic, KestXmlFieldFloat[] byQuality) => [.. byQuality.Select(add => basic + add)];
}
