namespace Game;

/// <summary>
/// Makes the content ready in its order, shipped files first, then bundles, texts and scripts, and opens the first scene.
/// </summary>
public sealed class Boot : Component
{
    /// <summary>What the server will answer at login, as long as there is none.</summary>
    internal static Json starter => Json.Parse(KestResourceLoad.LoadText("Data/Net/Login"));

    public static void Begin() => KestFacade.Init().managerNode.Add<Boot>();

    protected override void OnCreate() => StartRoutine(Run());

    private IEnumerator<Wait> Run()
    {
        var facade = KestFacade.Init();
        KestURConfig.SetTargetPlatfrom("Android");
        // No server gives out updates yet; what came with the game is put in place all the same.
        KestURConfig.updateMode = false;
        var update = facade.AddManager<KestURFileUpdater>("URFileUpdater").InitAsync("", "", 1, null);
        yield return Wait.Until(() => update.isDone || update.isError);
        if (update.isError) KestLog.Error($"Update failed: {update.messsage}");

        var bundles = facade.AddManager<KestAssetBundleManager>("AssetBundleManager").InitAsync();
        yield return Wait.Until(() => bundles.isDone);
        var resources = facade.AddManager<KestResourceManager_Updatable>("ResourceManager");
        if (KestLocalization.LoadFromURAssetBundle() is { } texts)
        {
            QXDialog.Load(texts);
            resources.UnloadAssetBundleManual(texts);
        }
        StartSounds();
        yield return Wait.For(StartRoutine(LoadGame(this)));
        QXLobbyMain.EnterBattle(new BattleEnterInfo { id = 1, mode = QXGameMode.Mission });
    }

    /// <summary>From content that is ready to a game that can be played, also without a window.</summary>
    internal static IEnumerator<Wait> LoadGame(Component host)
    {
        StartScripts();
        yield return Wait.For(Common.InitConfig(host));
        KestLocalization.SetInlineIconConfig(ConfigInlineIcon._);
        InlineManager.Init();
        QualityEffectManager.Init(null);
        QualityEffectManager.ResObjectLoad();
        SignIn(starter);
        QXFirstLoadingState.gameInitAndLoginOK = true;
    }

    internal static void SignIn(Json reply)
    {
        DataUser.instance ??= new DataUser { id = "local" };
        QXWorldData.Init();
        QXWorldData.user.Rsp_Login(reply);
        QXWorldData.OnDataFillStart();
        QXWorldData.OnDataPullingSegment(reply);
        QXWorldData.OnDataPulling(reply);
        QXWorldData.OnDataFillEnd();
        QXWorldData.OnDataLoaded();
    }

    private static void StartSounds()
    {
        var clips = KestAudioClipManager.CreateManager();
        clips.LoadFromResourceManager("Audio/Game");
        clips.LoadFromResourceManager($"Audio/Voice/{KestLocalization.langResPathName}");
        KestUISoundPlayer.Create(clips, "GlobalObject/KestUISoundPlayer");
        QXAudioPlayer.Create(clips);
    }

    private static void StartScripts()
    {
        _ = new LuaBinder();
        KestLog.getLuaStackCallback = KestLuaClient.GetStackTrack;
        var client = KestLuaClient.Create();
        client.Init(enableBitCode: false);
        KestHostLuaClient.Init(client);
    }
}
