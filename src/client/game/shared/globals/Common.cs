namespace Game;

/// <summary>The state of the whole game: where the player is, and what every part of it needs to know.</summary>
public static class Common
{
    public const int playerFaction = QXConst.playerFaction;
    public const long playerMotherPlanetId = 1;
    public const float battleFieldSize = 4000;
    public const float mapSectorSize = 500;
    public const int mapSizeXBySector = 50;
    public const int mapSizeYBySector = 40;

    // The language files that the game adds to those of the framework.
    public const int Story = KestLocalization.UseDefineStart;
    public const int Shop = Story + 1;
    public const int Book = Story + 2;

    public static readonly Color normalTextColor = KestColor.HexStrToColor("47DFFFFF");
    public static readonly Color normalQualityColor = KestColor.HexStrToColor("D1F4FFFF");
    public static readonly Color normalRewardQualityColor = KestColor.HexStrToColor("49CEFFFF");
    public static readonly Color diableCharColor = KestColor.HexStrToColor("AFAFAFFF");
    public static readonly Color categorgyAttackColor = KestColor.HexStrToColor("FFC700FF");
    public static readonly Color categorgyDefenceColor = KestColor.HexStrToColor("4699FFFF");
    public static readonly Color categorgySupportColor = KestColor.HexStrToColor("8FEC88FF");
    public static readonly Color categorgySkillColor = KestColor.HexStrToColor("FF00F5FF");
    public static readonly Color categorgyDefaultColor = KestColor.HexStrToColor("49CEFFFF");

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

    static Common() => Engine.OnReset(() =>
    {
        gameState = "";
        enableUnitUpdate = false;
        factions = [];
        configLoaded = false;
        configLoadWait = false;
        process = 0;
    });

    public static string gameState { get; set; } = "";
    public static bool isInBattle => gameState == GameState.Battle;
    public static bool pause { get => KestGlobal.pause; set => KestGlobal.pause = value; }

    /// <summary>Set by pages that show units outside of a battle.</summary>
    public static bool enableUnitUpdate { get; set; }

    /// <summary>The factions by number.</summary>
    public static Dictionary<int, InfoFaction> factions { get; set; } = [];

    public static Color normalCharColor { get; private set; } = new(0, 1, 0);

    /// <summary>By quality: of parts, and of what takes over their colours with small changes.</summary>
    public static Color[] qualityColors { get; private set; } = [];
    public static Color[] normalColors { get; private set; } = [];
    public static Color[] rewardColors { get; private set; } = [];
    public static Color[] blueprintColors { get; private set; } = [];
    public static Color[] driverQualityColors { get; private set; } = [];
    public static Color[] affixQualityColors { get; private set; } = [];

    /// <summary>True once all tables have loaded.</summary>
    public static bool configLoaded { get; set; }

    /// <summary>True while they load.</summary>
    public static bool configLoadWait { get; private set; }

    /// <summary>How many tables the running load has gone through.</summary>
    public static int process { get; private set; }

    /// <summary>Loads what the player has chosen, and brings it into force.</summary>
    public static void InitOption()
    {
        QXOption.Load();
        QXSetting.Load();
        SystemOptionHelper.Init();
    }

    // Moments that start-up, lobby and scripts announce; nothing here depends on them.
    public static void OnCreateLoginTask(object? queue) { }
    public static void OnUserSignOut(string id) { }
    public static void QuitClear() { }

    public static Color GetCategoryColor(string category) => category switch
    {
        "Attack" => categorgyAttackColor,
        "Defence" => categorgyDefenceColor,
        "Skill" => categorgySkillColor,
        "Support" => categorgySupportColor,
        _ => categorgyDefaultColor,
    };

    private static void SetQualityColors(Color[] colors)
    {
        qualityColors = colors;
        normalCharColor = colors[1];
        normalColors = [normalQualityColor, .. colors[1..]];
        rewardColors = [normalRewardQualityColor, .. colors[1..]];
        blueprintColors = [colors[1], .. colors[1..]];
        driverQualityColors = [.. colors[..4], colors[6], .. colors[5..]];
        affixQualityColors = [colors[1], .. colors[1..4], colors[6], colors[7], .. colors[6..]];
    }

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

    /// <summary>Begins a state of the game in the active scene: its texts, fresh managers, and time that runs.</summary>
    public static void InitScene(string gs, string sceneName)
    {
        gameState = gs;
        KestLocalization.sceneName = sceneName == "" ? Scenes.active.name : sceneName;
        if (gs != GameState.Loading) InitManagers();
        KestTimeScaleManager.Clear(1);
        KestPauseManager.Clear(false);
    }

    /// <summary>Lets go of what the scene before has left behind.</summary>
    internal static void ReleaseMemory()
    {
        // First the scripts, whose tables hold objects of the game.
        KestLuaClient.LuaGC();
        Memory.Release();
    }

    /// <summary>For moments in which the screen is covered though the scene goes on.</summary>
    internal static void ReleaseMemoryIfGrown()
    {
        if (!Memory.hasGrown) return;
        KestLuaClient.LuaGC();
        Memory.ReleaseUnused();
    }

    private static void InitManagers()
    {
        LayerManager.Init();
        BulletManager.Init();
        EffectManager.Init();
        UnitManager.Init();
        BuffManager.Init();
        KestGameObjectPool.Init(null);
        QualityEffectManager.Init(null);
    }
}
