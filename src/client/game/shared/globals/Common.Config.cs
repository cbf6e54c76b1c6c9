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
        [
            ConfigPartGrowth.Init, ConfigChestOld.Init, ConfigChestList.Init, ConfigBattleQXDrop.Init, ConfigBattleCalc.Init,
            ConfigPartPrice.Init, ConfigPrice.Init,
        ],
        [ConfigDriver.Init, ConfigCLevel.Init, ConfigQuest.Init, ConfigCruise.Init, ConfigCruiseDrop.Init],
        [ConfigP5v5.Init, ConfigPrivilege.Init, ConfigTopUp.Init],
        [ConfigPlayerCollectionRandom.Init, QXUnitConfigDefine.Init, QXMissionDefine.Init],
        [SimpleUnitDefine.Init],
        [PartDefine.Init],
        [CustomUnitTemplateDefine.Init, PrefabUnitDefine.Init, QXTalentTechDefine.Init],
        [InfoGenericUnitResearch.Init, InfoDriver.Init],
        [
            InfoPartSet.Init, InfoPartMapping.Init, InfoPartStarUpCost.Init, InfoStatGain.Init, InfoPlayerItem.Init, InfoPlayerState.Init,
            InfoPlayerCollection.Init, InfoPlayerPermission.Init, InfoPlayerRenown.Init, InfoAffix.Init,
        ],
        [InfoSkill.Init],
        [InfoModel.Init],
        [InfoBullet.Init],
        [InfoPartTemplate.Init],
        [InfoMissionDrop.Init, InitEffectStyles, DefineModelStyle.Init],
        [InfoFaction.Init],
    ];

    /// <summary>The tables that the loading screen's progress doesn't count.</summary>
    private static readonly Func<bool>[] uncounted = [ConfigP5v5.Init, InfoFaction.Init];

    /// <summary>The tables that hold nothing but numbers, and so can be replaced in a running game.</summary>
    private static readonly Func<bool>[] numberTables =
    [
        ConfigPartQuality.Init, ConfigPartRandom.Init, ConfigBlueprintRandom.Init, ConfigPartPrice.Init, ConfigPartGrowth.Init,
        ConfigChestOld.Init, ConfigBattleQXDrop.Init, ConfigBattleCalc.Init, ConfigDriver.Init, ConfigCLevel.Init, ConfigQuest.Init,
        ConfigCruise.Init, ConfigCruiseDrop.Init, QXTalentTechDefine.Init,
    ];

    /// <summary>True once all tables have loaded.</summary>
    public static bool configLoaded { get; set; }

    /// <summary>True while they load.</summary>
    public static bool configLoadWait { get; private set; }

    /// <summary>How many tables the running load has gone through.</summary>
    public static int process { get; private set; }

    /// <summary>
    /// Loads the tables over several frames, stepped by the given component. A table that fails doesn't keep the others from loading.
    /// </summary>
    public static Routine InitConfig(Component mo)
    {
        configLoadWait = true;
        return mo.StartRoutine(LoadConfig());
    }

    private static IEnumerator<Wait> LoadConfig()
    {
        if (!configLoaded)
        {
            var success = true;
            process = 0;
            foreach (var step in configSteps)
            {
                success &= LoadStep(step);
                yield return Wait.frame;
            }
            PublishConfig();
            configLoaded = success;
        }
        configLoadWait = false;
    }

    private static bool LoadStep(Func<bool>[] step)
    {
        var success = true;
        foreach (var init in step)
        {
            success &= LoadTable(init);
            if (!uncounted.Contains(init)) process++;
        }
        return success;
    }

    /// <summary>Tables report their own failures; one that throws all the same must not leave the start-up waiting for ever.</summary>
    private static bool LoadTable(Func<bool> init)
    {
        try
        {
            return init();
        }
        catch (Exception error)
        {
            KestLog.Error($"{init.Method.DeclaringType!.Name} Init fail: {error.Message}", error.StackTrace);
            return false;
        }
    }

    /// <summary>Loads the tables of numbers anew, one a frame, and then tells whether all of them could be read.</summary>
    public static IEnumerator<Wait> ReloadNumericalValueBasicConfig(Action<bool> result)
    {
        var success = true;
        foreach (var init in numberTables)
        {
            success &= LoadTable(init);
            yield return Wait.frame;
        }
        result(success);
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
