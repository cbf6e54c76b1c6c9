using System.Xml.Serialization;

namespace Game;

/// <summary>The limits of levels, stars and skills.</summary>
[XmlRoot("Common")]
public sealed class ConfigCommon
{
    /// <summary>No skill that has a cooldown gets below it.</summary>
    public required KestXmlFieldFloat SkillPublicCD;

    /// <summary>By how many percent cooldowns can be reduced at most.</summary>
    public required KestXmlFieldFloat SkillCooldownPercentReduceMaxLimit;

    public required KestXmlFieldInt PlayerBaseMaxLevel, GenericUnitMaxLevel, PartMaxLevel;
    [Entries("Quality", PartQuality.QualityMaxCount)] public required KestXmlFieldInt[] PartMaxStar;

    /// <summary>The level that a part needs for its next star, by the stars that it has; beyond the list it needs none.</summary>
    [Entries("Star")] public required KestXmlFieldInt[] PartStarLevelRequire;

    /// <summary>The experience that leads out of a base level.</summary>
    public required KestXmlValueGrowthFloat PlayerBaseLevelExpRequire;

    public static ConfigCommon _ { get; private set; } = null!;

    public static bool Init() => Tables.Load<ConfigCommon>(Tables.config, "Common", table => _ = table);
}
