namespace Game;

/// <summary>The steps of the start-up that need no screen, in their order; tests and benches start the game with them.</summary>
internal static class GameSetup
{
    private const string resourceManagerName = "ResourceManager";

    /// <summary>The texts come first, since they are needed to tell of a failure.</summary>
    internal static void StartLog(string languageChoice)
    {
        KestLocalization.InitEnv(languageChoice, [nameof(Common.Story), nameof(Common.Shop), nameof(Common.Book)]);
        KestLocalization.LoadFromResources();
        KestAppTool.InitChlCfg();
        KestLog.Init();
        KestLog.getLuaStackCallback = KestLuaClient.GetStackTrack;
    }

    /// <summary>Starts the services of the channel; <see cref="KestAppTool.IsInitOK"/> tells when they are ready.</summary>
    internal static void StartChannel()
    {
        KestLog.Debug("AppCofigure: KestAppTool.InitSystemUtils()");
        KestAppTool.SystemUtilsInit();
        KestLog.Debug("AppCofigure: KestAppTool.AnalyticsInit()");
        KestAppTool.AnalyticsInit();
        KestLog.Debug("AppCofigure: KestAppTool.AutoAdsInit()");
        KestAppTool.AutoAdsInit();
        KestAppTool.AutoAdsApplyFromAppConfig("AdsInterstitialWeight", "AdsRewardedVideoWeight", "AdsWeightRandom");
        KestAppTool.AutoAdsPrepareInterstitial();
        KestAppTool.AutoAdsPrepareRewardedVideo();
        KestLog.Debug("AppCofigure: UserAgentTool.Init");
        UserAgentTool.Init();
        UserSocialPlatform.socialPlatformEnable = false;
        UserSocialPlatform.socialPlatformType = OperatingSystem.IsIOS() ? "AppleGameCenter" : "";
    }

    internal static void AddResourceManager()
    {
        var facade = KestFacade.Init();
        if (facade.HasManager(resourceManagerName)) return;
        if (KestURConfig.devMode) facade.AddManager<KestResourceManager_Resources>(resourceManagerName);
        else facade.AddManager<KestResourceManager_Updatable>(resourceManagerName);
    }

    /// <summary>
    /// Makes what talks to the servers outside a login; it stays as long as the client, since lobby and battles need it too.
    /// </summary>
    internal static EntryServer OpenEntry(string url, bool previewMode, bool regression)
    {
        var entryServer = GameClient.hostObject.GetOrAdd<EntryServer>();
        entryServer.Init(url, previewMode, regression);
        LiteServer.Create(GameClient.hostObject);
        MainServerList.Create();
        return entryServer;
    }

    /// <summary>Takes over what the entry server changes in the game's settings.</summary>
    internal static void TakeClientConfig(EntryInfo entry)
    {
        if (entry.clientConfig is not { } config) return;
        if (config["appConfig"] is { } appConfig) KestAppTool.cfg.LoadAppConfigJson(appConfig);
        GlobalSystem.Load(config);
        GlobalVariable.Load(config);
    }

    internal static bool StartScripts(bool enableBitCode)
    {
        var client = KestLuaClient.instance.Living() ?? KestLuaClient.Create();
        if (!client.Init(enableBitCode)) return false;
        KestHostLuaClient.Init(client);
        return true;
    }

    /// <summary>What scripts and sounds need once in a run.</summary>
    internal static void NewGame()
    {
        KestLuaClient.Call("Game_New_FirstTimeOnly");
        StartSounds();
    }

    /// <summary>Forgets what an earlier login has left behind, and makes the managers that outlast scenes.</summary>
    internal static void InitGame(EntryInfo entry)
    {
        KestTimeScaleManager.Clear(1);
        GameClient.SetCallback(null, null, null);
        GameClient.Clear();
        GameClient.Free();
        GameClient.Init();
        KestNetworkTime.disableVersionCheck = false;
        ModelExhibitNode.Init();
        HelperNode.Init();
        LayerManager.Init();
        BulletManager.Init();
        EffectManager.Init();
        BuffManager.Init();
        KestGameObjectPool.Init(null);
        QualityEffectManager.Init(null);
        BattleTextPopManager.Init();
        KestLuaClient.Call("Game_Init", entry.publicServiceJSON);
        LobbyPageManager.ClearHistory();
    }

    internal static IEnumerable<Wait> OnTablesLoaded()
    {
        KestLocalization.SetInlineIconConfig(ConfigInlineIcon._);
        InlineManager.Init();
        KestLuaClient.Call("Game_New_Load_FirstTimeOnly");
        yield return Wait.frame;
        KestLuaClient.Call("Game_New_GlobalLoaded_FirstTimeOnly");
    }

    /// <summary>The last step before the lobby's scene; it tells of each third of its way.</summary>
    internal static IEnumerable<Wait> LoadGame(Action onThird)
    {
        QualityEffectManager.ResObjectLoad();
        onThird();
        yield return Wait.frame;
        onThird();
        KestLuaClient.Call("Game_Init_Load");
        Common.InitScene(GameState.Loading, "");
        KestLuaClient.Call("Game_Init_ResLoaded");
        onThird();
    }

    internal static void Connect(string url)
    {
        var cfg = new KestSocketIOCfg();
        cfg.Load("MainSocketIO", ServerINI.instance);
        KestLog.Debug($"#MainServerConnect# OK : url={url},cfg=\n{cfg}");
        GameClient.IOClient.Connect(cfg, url);
    }

    private static void StartSounds()
    {
        var clips = KestAudioClipManager.CreateManager();
        clips.LoadFromResourceManager("Audio/Game");
        clips.LoadFromResourceManager($"Audio/Voice/{KestLocalization.langResPathName}");
        KestUISoundPlayer.Create(clips, "GlobalObject/KestUISoundPlayer");
        KestUISoundId.None = nameof(QXAudio.None);
        KestUISoundId.Click = nameof(QXAudio.UIButtonClick);
        KestUISoundId.Error = nameof(QXAudio.UIError);
        KestUISoundId.Yes = nameof(QXAudio.UIRight);
        KestUISoundId.Close = KestUISoundId.No = nameof(QXAudio.UICancel);
        QXAudioPlayer.Create(clips);
    }
}
