using System.Xml.Serialization;

namespace Game;

/// <summary>What levels of units, skills and turrets cost, and what it costs to undo research and stat points.</summary>
[XmlRoot("Price")]
public sealed class ConfigPrice
{
    public required KestXmlValueGrowthInt UnitLevelUpMoneyCost, SkillLevelUpMoneyCost, TurretLevelUpMoneyCost;
    public required AmountChange TalentTechResetCost, CustomUnitStatPointResetCost;

    public static ConfigPrice _ { get; private set; } = null!;

    public static bool Init() => Tables.Load<ConfigPrice>(Tables.config, "Price", table => _ = table);

    public static int GetUnitLevelUpMoneyCost(int level, float factor) =>
        Numbers.Truncate(_.UnitLevelUpMoneyCost.Get(level - 1, 0) * factor);
    public static int GetSkillLevelUpMoneyCost(int level) => _.SkillLevelUpMoneyCost.Get(level - 1, 0);
    public static int GetTurretLevelUpMoneyCost(int level) => _.TurretLevelUpMoneyCost.Get(level - 1, 0);
}
