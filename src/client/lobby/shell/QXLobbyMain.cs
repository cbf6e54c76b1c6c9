using System.Diagnostics;

namespace Game;

/// <summary>The lobby's scene: it opens the first page once the player is logged in, and is the door to battles and back.</summary>
[OpenToRules("A battle that ends says on which page the lobby opens")]
public sealed class QXLobbyMain : Component
{
    public const string sceneName = "QXLobby";
    public const string battleScene = "QXBattle";

    private const float uncoverTime = 0.5f;
    private const int pirateFaction = 3;

    /// <summary>Shown with pages that have none of their own.</summary>
    [Authored] public SceneObject defaultBackground = null!;

    /// <summary>Shown with pages that have none of their own; it holds the camera.</summary>
    [Authored] public SceneObject defaultWorldObject = null!;

    private readonly Stopwatch watch = new();
    private bool firstEnterLobby = true;
    private readonly KestRepeatExecutor _reTimeRefresh = new(unscaledTime: true, KestRepeatExecutor.CatchUpMode.Simple);

    static QXLobbyMain() => Engine.OnReset(Forget);

    public static QXLobbyMain? instance { get; set; }

    /// <summary>The page that the lobby opens with the next time; without one it opens the last page again.</summary>
    public static string enterPage { get; set; } = "";

    public static string enterSubLabel { get; set; } = "";
    public static object? enterData { get; set; }
    public static bool RandomMissionCreated { get; private set; }

    /// <summary>Off while a screen doesn't want to be left with the back key.</summary>
    public static bool enableTapBack { get; set; } = true;

    /// <summary>For components that have work in each frame also while they are switched off.</summary>
    public static Action? onUpdate { get; set; }

    public static LoadTaskQueueBackground backgroundLoadTaskQueue { get; set; } = new(checkIOState: false);

    public static QXLobbyUI ui => QXLobbyUI.instance!;
    public static LobbyPageManager pageManager => ui.pageManager;

    /// <summary>Where pages open their sub-windows; a change of page closes them all.</summary>
    public static KestModalDialogManager pageMDManager => pageManager.MDManager;

    private static void Forget()
    {
        instance = null;
        ForgetEnterPage();
        RandomMissionCreated = false;
        enableTapBack = true;
        onUpdate = null;
        backgroundLoadTaskQueue = new(checkIOState: false);
    }

    private static void ForgetEnterPage()
    {
        enterPage = enterSubLabel = "";
        enterData = null;
    }

    protected override void OnCreate()
    {
        watch.Restart();
        KestLog.Debug($"{nameof(QXLobbyMain)}: {Time.frame}");
        Common.ReleaseMemory();
        LogTime("Clean");
        InformationShareManager.Init();
        instance = this;
        if (QXFirstLoadingState.gameInitAndLoginOK) SetUp();
        else LeaveForStartUp();
    }

    private void LeaveForStartUp()
    {
        EngineLog.Warning("gameInitAndLoginOK未完成，可能时在编辑器中，或者pull data中切出了游戏");
        enabled = false;
        Scenes.Load(QXFirstLoading.sceneName);
    }

    private void SetUp()
    {
        KestLuaClient.Call("LobbyAwake");
        LogTime("LobbyAwake");
        pageManager.SceneInit();
        LogTime("SceneInit");
        SceneAwake();
        GameClient.enableErrorHandling = true;
        TakeOverGame();
        KestAppTool.AnalyticsInit();
        KestAppTool.SystemUtilsInit();
        KestUIGuide.Init();
        LogTime("Other");
    }

    /// <summary>Takes back what the start-up or a battle has set for itself.</summary>
    private void TakeOverGame()
    {
        GameClient.SetCallback(OnGameRecalc, Common.OnUserSignOut, OnBeforeQuitClose);
        GameClient.autoReloginAllowRspCode = [RspCode.NoConnection, RspCode.RspTimeout];
        GameClient.returnToFirstMenuRspCode = [RspCode.ClienVersionNoSupport];
        GameClient.autoReloginTime = 1;
        FullScreenBlockController.showGameClientState = true;
        KestNetworkTime.disableVersionCheck = false;
        enableTapBack = true;
        LetTimeRun();
        defaultBackground.SetActive(false);
    }

    private static void LetTimeRun()
    {
        KestTimeScaleManager.Clear(1);
        KestPauseManager.Clear(false);
    }

    protected override void OnStart() => StartRoutine(Open());

    private IEnumerator<Wait> Open()
    {
        var blocks = FullScreenBlockController.instance!;
        if (QXFirstLoadingUIPanel.isShown) blocks.inputBlock.Show();
        else blocks.blackMask.Show(1, hard: true);
        watch.Restart();
        pageManager.ScenePreload();
        LogTime("ScenePreload");
        SystemOptionHelper.ApplyDisplayEffectLevel(false);
        KestLuaClient.Call("LobbyStart");
        if (QXFirstLoadingState.enterTutorial)
        {
            QXFirstLoadingState.enterTutorial = false;
            KestAppTool.AnalyticsEvent("tutorial_first_boot", "tutorial", "1");
            // The player comes back to the galaxy, and a page that is made while the lobby sleeps would miss its first steps.
            pageManager.GetPage("World");
            // A new login while he reads the story would open the lobby.
            GameClient.onGameRecalc = null;
            // The tutorial switches the lobby off, which would end a routine of the lobby's own.
            KestFacade.Init().managerNode.GetOrAdd<RoutineHost>().StartRoutine(ScreenLoading.BootTutorial(Uncover));
            yield break;
        }
        GameClient.Login();
        yield return Wait.frame;
        KestLog.Debug($"QXLobbyMain:Start Complete:{Time.frame}:{Numbers.Text(Time.unscaledNow)}");
    }

    private void Uncover()
    {
        firstEnterLobby = false;
        var blocks = FullScreenBlockController.instance!;
        if (QXFirstLoadingUIPanel.isShown)
        {
            blocks.inputBlock.Hide();
            QXFirstLoadingUIPanel.Close();
        }
        else blocks.blackMask.Hide(hard: false, uncoverTime);
    }

    /// <summary>The player has been logged in, or is back from a battle: all that the lobby shows is made anew.</summary>
    public bool OnGameRecalc(string id)
    {
        GlobalPlayer.InitDefault();
        GlobalCore.useHighSpeed = false;
        GlobalCore.attackDistance2Add = 0;
        RecalcPlayer();
        QXAudioPlayer.PlayBGM(QXAudioPlayer.BGM_MENU, loop: true);
        KestModalDialogManager.ExitAllWindow();
        pageManager.CloseSubWindows();
        pageManager.FirstShow(enterPage, enterSubLabel, enterData, OnFirstPageShown);
        ForgetEnterPage();
        QXUIUtils.HideHints();
        LetTimeRun();
        LevelPirates();
        KestLuaClient.Call("LobbyGameRecalc");
        return true;
    }

    private static void RecalcPlayer()
    {
        try
        {
            QXWorldData.player.CalcGlobal();
            QXWorldData.player.CalcSourceList();
        }
        catch (Exception error)
        {
            GameClient.SetClientDataLogicError("OnGameRecalc fail: " + error.Message, error.StackTrace);
        }
    }

    private static void LevelPirates()
    {
        var level = QXWorldData.playerBase.level;
        if (RandomMissionCreated) QXMissionDefine.missionList.SetRandomLevel(level, diffcult: 0);
        else QXMissionDefine.missionList.CreateRandom(pirateFaction, level);
        RandomMissionCreated = true;
    }

    private void OnFirstPageShown()
    {
        QXAudioPlayer.PlayOneShot(QXAudio.UIButtonClickHouse);
        if (firstEnterLobby) Uncover();
    }

    public void OnBeforeQuitClose()
    {
        KestLog.Debug("QXLobbyMain: OnBeforeQuitClose");
        if (GameClient.isLoginOK && GameClient.isConnectionOK) QXWorldData.LazyPush();
    }

    protected override void OnApplicationPause(bool paused)
    {
        if (paused && GameClient.isLoginOK) QXWorldData.LazyPush();
    }

    protected override void OnApplicationQuit() => Common.QuitClear();

    protected override void OnDestroy()
    {
        if (ReferenceEquals(instance, this)) instance = null;
    }

    /// <summary>For developers: reads all tables again.</summary>
    public void DevReinit()
    {
        Common.configLoaded = false;
        Common.InitConfig(this);
    }

    /// <summary>For developers: shows what arrives of a script's array.</summary>
    public static void ArrayPassTest(Vector3[] array)
    {
        for (var i = 0; i < array.Length; i++) EngineLog.Info($"ArrayPassTest: array[{i}]{array[i]}");
    }

    private void LogTime(string step)
    {
        var seconds = Numbers.Text(watch.ElapsedMilliseconds / 1000f);
        KestLog.Debug(QXUtils.TextColor($"#{nameof(QXLobbyMain)}.{step}# time: {seconds}", new Color(0, 1, 0, 1)));
        watch.Restart();
    }

    public static void EnterBattle(BattleEnterInfo enterInfo) => Enter(enterInfo, battleScene);
    public static void EnterBattleMovie(BattleEnterInfo enterInfo) => Enter(enterInfo, "QXBattleMovie");

    private static void Enter(BattleEnterInfo enterInfo, string scene)
    {
        GlobalPlayer.InitDefault();
        QXSetting.missionId = enterInfo.id;
        QXSetting.gameMode = enterInfo.mode;
        QXSetting.diffcult = enterInfo.diffcult;

        // The battle's story looks the mission up in this setting.
        if (enterInfo.mode == QXGameMode.Mission) QXSetting.missionSelect = enterInfo.id;
        ScreenLoading.LoadBattle(scene);
    }

    /// <summary>Unloads the battle, and has the lobby open on the page that belongs to it.</summary>
    public static void LeaveBattle(string mode, int missionId, int diffcult, bool openBattleInfoWindow)
    {
        Utils_GetBattleReturnPage(mode, missionId, diffcult, openBattleInfoWindow, openBattlePirateInfoWindow: false,
            out var needPreload, out var scene, out var page, out var subLabel, out var data);
        enterPage = page;
        enterSubLabel = subLabel;
        enterData = data;
        if (needPreload) ScreenLoading.UnloadBattleAndPreload(scene);
        else ScreenLoading.UnloadBattle();
        FullScreenBlockController.instance.Living()?.blackMask.Hide(hard: true); // now the loading screen covers the empty field
    }

    /// <summary>A battle begins to unload.</summary>
    public void SceneAwake() => Common.InitScene(GameState.Lobby, sceneName);

    /// <summary>The battle is gone, and the lobby is switched on again.</summary>
    public void SceneGoBack()
    {
        Common.ReleaseMemory();
        SceneAwake();
        TakeOverGame();
        NetProblemGameStop.Hide();
        KestUIGuide.Close();
        SystemOptionHelper.ApplyDisplayEffectLevel(false);
        KestLuaClient.Call("LobbyGoBack");
        GameClient.Login();
    }

    /// <summary>Where the lobby opens after a battle; an empty page means the one from which the battle was begun.</summary>
    public static void Utils_GetBattleReturnPage(
        string mode, int missionId, int diffcult, bool openBattleInfoWindow, bool openBattlePirateInfoWindow,
        out bool needPreloadScene, out string preloadSceneName, out string page, out string subLabel, out object? data)
    {
        var isMission = mode == "Mission";
        page = mode switch
        {
            // The pirates of every chapter are fought as mission 0, whose number would lead to the first chapter.
            "Mission" when missionId == 0 => LobbyPageManager.instance.Living()?.curPageName ?? "",
            "Mission" => QXUtils.GetChapterName(missionId),
            "Pirate" or "Endless" => "",
            "Cruise" => "Cruise",
            _ => "World",
        };
        subLabel = isMission && openBattleInfoWindow ? "BattleInfo" : "";
        data = isMission ? new BattleEnterInfo { id = missionId, diffcult = diffcult, mode = mode } : null;

        // A page that is still to be made has to wait for that: made in a lobby that is switched off, it would miss its script.
        var made = mode is "Tutorial" or "Mission" or "Cruise" ? LobbyPageManager.instance.Living()?.FindPage(page) : null;
        var panel = made.Living()?.Get<LobbyPagePanel>();
        needPreloadScene = panel != null && panel.needLoad;
        preloadSceneName = needPreloadScene ? panel!.sceneName : "";
    }

    protected override void OnStep()
    {
        backgroundLoadTaskQueue.OnUpdate();
        onUpdate?.Invoke();
        KestLuaClient.Call("LobbyUpdate");
        _reTimeRefresh.Update(1, NoteTimeLimit);
        if (enableTapBack && (Keys.Released(Key.Escape) || IsHomeKeyForLobby())) OnBackKey();
    }

    // In a field of text the same key moves the caret.
    private static bool IsHomeKeyForLobby() => Keys.Released(Key.Home) && PointerEvents.selected.Living()?.Get<InputField>() is null;

    private static void NoteTimeLimit()
    {
        if (GameClient.isLoginOK && KestNetworkTime.isStateOK && SimpleAntiAddictionTool.gamePlayingTimeLimit)
            EngineLog.Info("SimpleAntiAddictionTool.gamePlayingTimeLimit");
    }

    private void OnBackKey()
    {
        if (FullScreenBlockController.blocksInput) return;
        // The key would close the window that a step of the guide waits for, or open a box that the guide's mask keeps out of reach.
        if (KestUIGuide.coversScreen || BackKey.CloseTop()) return;
        if (QXLobbyMenu.instance.Living()?.Close() ?? false) return;
        if (QXPopupTechInfoWindow.isInShown) QXPopupTechInfoWindow.HideTech();
        else if (UserAgentTool.isUserAgentEnable && UserAgentTool.isUserAgentLogin && UserAgentTool.Exit()) UserAgentTool.Exit();
        else AskToQuit();
    }

    /// <summary>Ends the game if the player agrees.</summary>
    public void AskToQuit()
    {
        if (KestModalDialogManager.IsWindowInShown(this) || KestModalDialogManager.ShowWindow_MessageBoxYesNo() is not { } box) return;
        box.ShowMsgWithText(KestLocalization.Get("Default", "QuitConfirm")).ShowYes("OK").ShowNo("Cancel");
        box.callDict[ModalDialogExitCode.Yes] = _ => Engine.Quit();
        box.id = this;
    }

    private sealed class RoutineHost : Component;
}
