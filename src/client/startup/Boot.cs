namespace Game;

/// <summary>
/// Makes the content ready in its order, shipped files first, then bundles, texts and scripts, and opens the first scene.
/// </summary>
public sealed class Boot : Component
{
    private static Boot? instance;

    private LocalServer? localServer;
    private string entryUrl = "";

    public static void Begin() => instance = KestFacade.Init().managerNode.Add<Boot>();

    /// <summary>Signs in again and opens the first scene.</summary>
    public static void BeginAnew()
    {
        if (instance != null) instance.StartRoutine(instance.Play());
    }

    protected override void OnCreate()
    {
        entryUrl = Environment.GetEnvironmentVariable("GAME_ENTRY_URL") ?? ServerINI.instance.Get("Entry.URL");
        var program = Path.Combine(AppContext.BaseDirectory, "server", "Server.dll");
        if (entryUrl == "") localServer = new LocalServer(program, Path.Combine(Storage.dataFolder, "server"), Storage.packagedFolder);
        StartRoutine(Run());
    }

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
        yield return Wait.Until(() => localServer is not { isStarting: true });
        entryUrl = localServer?.entryUrl ?? entryUrl;
        yield return Wait.For(StartRoutine(Play()));
    }

    private IEnumerator<Wait> Play()
    {
        yield return Wait.For(StartRoutine(SignIn(entryUrl)));
        if (DataUser.mainEntryInfo is not null) yield return Wait.For(StartRoutine(LogIn()));
        if (GameClient.isLoginOK) Scenes.Load(QXLobbyMain.sceneName);
        else
        {
            KestLog.Error($"No login at \"{entryUrl}\": {GameClient.errorMsg}");
            Engine.Quit(1);
        }
    }

    /// <summary>From content that is ready to a game that can log in, also without a window.</summary>
    internal static IEnumerator<Wait> LoadGame(Component host)
    {
        StartScripts();
        yield return Wait.For(Common.InitConfig(host));
        KestLocalization.SetInlineIconConfig(ConfigInlineIcon._);
        InlineManager.Init();
        QualityEffectManager.Init(null);
        QualityEffectManager.ResObjectLoad();
    }

    /// <summary>Signs a guest in and chooses his server and role.</summary>
    internal static IEnumerator<Wait> SignIn(string entryUrl)
    {
        GameClient.Create();
        GameClient.Clear();
        GameClient.Free();
        GameClient.Init();
        return new GuestSignIn().Run(GameClient.hostObject, entryUrl);
    }

    /// <summary>Connects to the chosen server and fetches the player's data.</summary>
    internal static IEnumerator<Wait> LogIn()
    {
        var cfg = new KestSocketIOCfg();
        cfg.Load("MainSocketIO", ServerINI.instance);
        GameClient.IOClient.Connect(cfg, DataUser.mainEntryInfo!.server!.mainURL);
        GameClient.Login();
        yield return Wait.Until(() => GameClient.isLoginOK || GameClient.isLoginError);
        QXFirstLoadingState.gameInitAndLoginOK = GameClient.isLoginOK;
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
