/*
 * Holds the player's settings as objects that carry their own storage key, and gives them their
 * defaults in Load. The on/off options are loaded through two lists, one for each default; the
 * others are loaded one by one. The filter for part qualities stands apart: it is a plain
 * property, isn't loaded, and returns to All when the engine resets.
 */
namespace Game;

/// <summary>The player's options; setting one stores it.</summary>
public static class QXOption
{
    /// <summary>
    /// The key comes from the field's name, so renaming a field also changes the key, and a value
    /// stored under the old one is no longer found. This holds for all options here.
    /// </summary>
    public static readonly KestPerfBool battleShowHpBar = new(Key(nameof(battleShowHpBar)));
    public static readonly KestPerfInt battleShowPopMode = new(Key(nameof(battleShowPopMode)));
    public static readonly KestPerfBool endlessJumpOver100 = new(Key(nameof(endlessJumpOver100)));
    public static readonly KestPerfBool soundEnable = new(Key(nameof(soundEnable)));
    public static readonly KestPerfBool musicEnable = new(Key(nameof(musicEnable)));
    public static readonly KestPerfBool partInfoOtherCharShow = new(Key(nameof(partInfoOtherCharShow)));
    public static readonly KestPerfBool skillAttrDetailShow = new(Key(nameof(skillAttrDetailShow)));
    public static readonly KestPerfString languageChoice = new(Key(nameof(languageChoice)));
    public static readonly KestPerfBool fleetShowLevelOrBlueprint = new(Key(nameof(fleetShowLevelOrBlueprint)));
    public static readonly KestPerfBool customUnitStatPointAdd10 = new(Key(nameof(customUnitStatPointAdd10)));
    public static readonly KestPerfBool cruiseBossModeFastFightEnable = new(Key(nameof(cruiseBossModeFastFightEnable)));
    public static readonly KestPerfBool missionAutoBattle = new(Key(nameof(missionAutoBattle)));
    /// <summary>
    /// The five slots are fields of their own and also entries of autoFleetSlots; both lead to the
    /// same object, so a change through one shows in the other.
    /// </summary>
    public static readonly KestPerfBool autoFleetSlot1 = new(Key(nameof(autoFleetSlot1)));
    public static readonly KestPerfBool autoFleetSlot2 = new(Key(nameof(autoFleetSlot2)));
    public static readonly KestPerfBool autoFleetSlot3 = new(Key(nameof(autoFleetSlot3)));
    public static readonly KestPerfBool autoFleetSlot4 = new(Key(nameof(autoFleetSlot4)));
    public static readonly KestPerfBool autoFleetSlot5 = new(Key(nameof(autoFleetSlot5)));

    /// <summary>Which fleet slots the automatic builder may use; the last is the custom unit.</summary>
    public static readonly KestPerfBool[] autoFleetSlots = [autoFleetSlot1, autoFleetSlot2, autoFleetSlot3, autoFleetSlot4, autoFleetSlot5];

    /// <summary>0 for the normal speed of a battle, higher for faster ones.</summary>
    public static readonly KestPerfInt battlePlaySpeedBattleQX = new(Key(nameof(battlePlaySpeedBattleQX)));

    /// <summary>
    /// Kept apart from battlePlaySpeedBattleQX, so each can hold its own speed.
    /// </summary>
    public static readonly KestPerfInt battlePlaySpeedCruise = new(Key(nameof(battlePlaySpeedCruise)));
    public static readonly KestPerfEnum<DisplayEffectLevel> displayEffectLevelNormal = new(Key(nameof(displayEffectLevelNormal)));
    public static readonly KestPerfEnum<DisplayEffectLevel> displayEffectLevelFastSpeed = new(Key(nameof(displayEffectLevelFastSpeed)));
    public static readonly KestPerfEnum<DisplayFrameLevel> displayFrameLevel = new(Key(nameof(displayFrameLevel)));
    public static readonly KestPerfEnum<PartViewInfoShowMode> partViewInfoShowMode = new(Key(nameof(partViewInfoShowMode)));
    public static readonly KestPerfEnum<QX2GenericInfoShowMode> genericInfoShowMode = new(Key(nameof(genericInfoShowMode)));

    /// <summary>
    /// Static fields are initialized from top to bottom, so this list must stay below the options
    /// and autoFleetSlots that it reads; placed above them, it would pick up nulls.
    /// </summary>
    private static readonly KestPerfBool[] onByDefault =
        [battleShowHpBar, soundEnable, musicEnable, fleetShowLevelOrBlueprint, .. autoFleetSlots];

    /// <summary>
    /// An on/off option must be in exactly one of the two lists: in neither, Load passes it over;
    /// in both, it is loaded twice, with different defaults.
    /// </summary>
    private static readonly KestPerfBool[] offByDefault =
    [
        endlessJumpOver100, partInfoOtherCharShow, skillAttrDetailShow, customUnitStatPointAdd10, cruiseBossModeFastFightEnable,
        missionAutoBattle,
    ];

    /// <summary>
    /// Only the filter is set back here; the stored options are not touched by a reset.
    /// </summary>
    static QXOption() => Engine.OnReset(() => partViewQualityFilter = PartListViewQualityFilterType.All);

    /// <summary>Kept only while the game runs.</summary>
    public static PartListViewQualityFilterType partViewQualityFilter { get; set; } = PartListViewQualityFilterType.All;

    /// <summary>
    /// The prefix keeps these keys apart from others in the same storage; changing it would cut the
    /// options off from the values already stored.
    /// </summary>
    private static string Key(string option) => $"QXOption_{option}";

    /// <summary>
    /// Passes each option the default to start from. An option that is neither an on/off one nor
    /// named here isn't loaded, so a new one needs its own line.
    /// </summary>
    public static void Load()
    {
        languageChoice.Load("Default");
        battleShowPopMode.Load(1);
        foreach (var option in onByDefault) option.Load(true);
        foreach (var option in offByDefault) option.Load(false);
        battlePlaySpeedBattleQX.Load(0);
        battlePlaySpeedCruise.Load(0);
        displayFrameLevel.Load(DisplayFrameLevel.High);
        displayEffectLevelNormal.Load(DisplayEffectLevel.High);
        displayEffectLevelFastSpeed.Load(DisplayEffectLevel.High);
        partViewInfoShowMode.Load(PartViewInfoShowMode.Simple);
        genericInfoShowMode.Load(QX2GenericInfoShowMode.All);
    }
}
