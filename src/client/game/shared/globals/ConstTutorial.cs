/*
 * Fixes which blueprints, parts and chest contents go with the early missions, and the levels and
 * missions at which features open. The names are plain strings that nothing here checks, so a
 * renamed unit or part has to be changed here too.
 */
namespace Game;

/// <summary>What the tutorial and the first missions hand out, and when they open what.</summary>
public static class ConstTutorial
{
    public const int talentTechPointOpenLevel = 10;
    public const int unitBlueprintOpenMission = 3;
    public const int skillUnitOpenMission = 5;
    public const int vipMissionId = 12;
    public const int specialDoubleRewardChestMissionId = 15;

    public const string mission1Blueprint = "Human_Boss1";
    public const string mission1Part = "SH_S_Rp";
    public const string mission2Part = "MS_S_SuK_Factory";
    public const string mission3Blueprint = "Human_Frigate";
    public const string mission4Part = "MS_S_DLMCB";
    public const string mission5Blueprint = "Human_Boss1";
    public const string mission15Part = "MS_U_MCircle";
    public const string replaceUnit = "Human_Cruiser";
    public const string usePartChestName = "MS_MCL";
    public const string useBlueprintChestName = "Human_Frigate";

    // The parts in the first three chests that a video opens.
    public const PartRType vedioChest1PartRType = PartRType.WeaponLight;
    /// <summary>
    /// Each chest is described by three constants, type, quality and CLevel, which belong together:
    /// the third is a ModuleNormal of quality 3 and CLevel 75.
    /// </summary>
    public const int vedioChest1PartQuality = 1;
    public const int vedioChest1PartCLevel = 40;
    public const PartRType vedioChest2PartRType = PartRType.Armor;
    public const int vedioChest2PartQuality = 1;
    public const int vedioChest2PartCLevel = 75;
    public const PartRType vedioChest3PartRType = PartRType.ModuleNormal;
    public const int vedioChest3PartQuality = 3;
    public const int vedioChest3PartCLevel = 75;

    /// <summary>
    /// An array can't be const, and readonly only guards the reference, so callers must not write
    /// to its elements.
    /// </summary>
    public static readonly string[] tutorial1RewardNames = ["Human_Mini", "Human_Mini1"];
}
