namespace Game;

/// <content>Loads the static tables.</content>
public static partial class Common
{
    /// <summary>What loads in each frame; a table may rely on those of earlier frames.</summary>
    private static readonly Func<bool>[][] configSteps =
    [
        [
            ConfigSystem.Init, ConfigInlineIcon.Init, ConfigMisc.Init, ConfigUserAvatar.Init, ConfigCommon.Init, ConfigGenericUnit.Init,
            ConfigPartQuality.Init, ConfigPartRandom.Init, ConfigBlueprintRandom.Init,
        ],
        [ConfigPartGrowth.Init, ConfigBattleCalc.Init, ConfigPartPrice.Init, ConfigPrice.Init],
        [ConfigDriver.Init, ConfigQuest.Init, ConfigCruise.Init],
        [ConfigP5v5.Init, ConfigPrivilege.Init, ConfigTopUp.Init],
        [QXUnitConfigDefine.Init, QXMissionDefine.Init],
        [SimpleUnitDefine.Init],
        [PartDefine.Init],
        [CustomUnitTemplateDefine.Init, PrefabUnitDefine.Init, QXTalentTechDefine.Init],
        [InfoGenericUnitResearch.Init, InfoDriver.Init],
        [InfoPlayerItem.Init, InfoPlayerState.Init, InfoPlayerCollection.Init, InfoPlayerPermission.Init],
        [InfoPartSet.Init, InfoPartMapping.Init, InfoPartStarUpCost.Init, InfoStatGain.Init, InfoAffix.Init],
        [InfoSkill.Init],
        [InfoModel.Init],
        [InfoBullet.Init],
        [InfoPartTemplate.Init],
        [InfoMissionDrop.Init, InitEffectStyles, DefineModelStyle.Init],
        [InfoFaction.Init],
    ];

    static Common() => Engine.OnReset(() => (configLoaded, configLoadWait) = (false, false));

    /// <summary>True once all tables have loaded.</summary>
    public static bool configLoaded { get; set; }

    /// <summary>True while they load.</summary>
    public static bool configLoadWait { get; private set; }

    /// <summary>How many tables the running load has gone through.</summary>
    public static int process { get; private set; }

    /// <summary>Loads the tables over several frames, stepped by the given component. A table that fails doesn't keep the others from loading.</summary>
    public static Routine InitConfig(Component mo)
    {
        configLoadWait = true;
        return mo.StartRoutine(LoadConfig());
    }

    private static IEnumerator<Wait> LoadConfig()
    {
        var success = true;
        process = 0;
        foreach (var step in configLoaded ? [] : configSteps)
        {
            foreach (var init in step)
            {
                success &= init();
                process++;
            }
            yield return Wait.frame;
        }
        if (!configLoaded)
        {
            PublishConfig();
            configLoaded = success;
        }
        configLoadWait = false;
    }

    private static void PublishConfig()
    {
        factions = InfoFaction.factions ?? [];
        KestLogErrorMask.Init(Tables.info);
        if (ConfigPartQuality.color.Length > 0) SetQualityColors(ConfigPartQuality.color);
    }

    // The styles leave their errors to whoever loads them.
    private static bool InitEffectStyles() => Tables.Load(nameof(DefineEffectStyle), () => DefineEffectStyle.Init(true));
}
