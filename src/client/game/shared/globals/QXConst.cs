/*
 * Fixed numbers of the rules, kept as constants so that other code can use them without loading a
 * table. They cover levels, battle points, layers, font sizes and the measures of the battlefield.
 * Some depend on each other, such as the count, width and centres of the move channels, and must
 * be changed together.
 */
namespace Game;

/// <summary>The numbers of the game's rules that no table changes.</summary>
public static class QXConst
{
    /// <summary>
    /// Lies about 99 million below the largest int, 2147483647, so adding two such values in an int
    /// overflows.
    /// </summary>
    public const int DamageMaxValue = 2048000000;

    /// <summary>A longer cooldown means once in a battle.</summary>
    public const float oneOffSkillCDTime = 9998;

    public const int FontSize_CharacteristicRemark = 28;
    public const int sortLayerUnitRange = 100;
    public const int sortLayerFlameOrder = -10;
    public const int sortLayerEffectOrder = 20;
    public const int sortLayerShieldOrder = 30;
    public const int playerFaction = 1;
    public const int alienFaction = 2;
    public const int rebelFaction = 3;
    public const int MaxCLevel = 100;
    public const int MaxExCLevel = 200;
    public const int MaxMFLevel = 100;
    public const int MaxExMFLevel = 200;
    public const float WeaponSlowFireRate = 0.499f;
    public const float WeaponFastFireRate = 1.499f;

    /// <summary>
    /// QXUtils divides mission numbers, which start at 1, by this: mission 60 still belongs to
    /// chapter 1, mission 61 opens chapter 2.
    /// </summary>
    public const int missionsInChapter = 60;
    public const int battleQXMoveChannelCount = 3;
    public const float battleQXmoveChannelHalfWidth = 300;
    public const int subChannelCount = 11;
    /// <summary>
    /// Eleven sub-channels have ten gaps of 60, together 600, which is exactly the full width of a
    /// move channel (twice 300).
    /// </summary>
    public const float subChannelSpace = 60;
    public const int battlePopTextCharSize = 12;
    public const int battlePopTextFontSize = 42;
    public const int uiFontSizeVerySmall = 24;
    public const int uiFontSizeSmall = 28;
    public const int uiFontSizeStarndard = 32;
    public const int battlePlayerInitPoint = 6;
    public const float battlePlayerPointRecoverSpeed = 0.7f;
    public const float battlePlayerSkillPointRecoverSpeed = 0.35f;
    public const float battleEnemySkillPointRecoverSpeed = 0.25f;
    public const float battleAICheatSkillPointSpeedAdd = 0.05f;
    public const float battleHardModeBuildPointSpeed = 1.3f;
    public const int battleHardModeInitBuildPoint = 12;

    /// <summary>Seconds of an ordinary battle, and of one with a boss.</summary>
    public const float battleGameTime = 480;

    public const float battleGameTimeInBoss = 600;
    public const float UnitPartSlotGridScale = 1.35f;

    /// <summary>The client version that requests carry.</summary>
    public const string version = "1.15.1";

    public const string platform = "android";

    /// <summary>Where things stand that take no part in the battle.</summary>
    public const float battleFaraway = 20000;

    public const float battleAllSearchDis = 10000;
    public const float battleQXStartPosY = 1700;
    public const float battleQXBasePosY = 2000;
    public const float battleFieldHalfX = 1500;
    public const float battleFieldHalfY = 2200;
    public const float battleFieldMaxHalfX = 2200;
    public const float battleFieldMaxHalfY = 3000;
    /// <summary>
    /// One centre for each of the battleQXMoveChannelCount channels. With a half width of 300 they
    /// cover -1100 to -500, -300 to 300 and 500 to 1100, so they don't overlap.
    /// </summary>
    public static readonly float[] battleQXmoveChannelPosX = [-800, 0, 800];

    /// <summary>
    /// Grows by 300 a level: 300 at level 0, 600 at level 1, 3300 at level 10.
    /// </summary>
    public static int GetBaseLevelUpMoneyCost(int level) => 300 * level + 300;
}
