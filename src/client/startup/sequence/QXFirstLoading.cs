using System.Diagnostics;
using static Game.QXFirstLoadingState;

namespace Game;

/// <summary>
/// Takes the game from its first scene into the lobby, stage by stage. It begins anew whenever that scene is loaded again,
/// and then leaves out what a run of the game needs only once.
/// </summary>
public sealed partial class QXFirstLoading : Component
{
    public const string sceneName = "QXFirstLoading";

    // The shares of the progress bar; the login fills the rest.
    private const float configShare = 0.1f;
    private const float initShare = 0.1f;
    private const float sceneShare = 0.2f;

    private const int longestErrorMsg = 320;

    private static readonly string[] dots = [".", "..", "..."];
    private static readonly Stopwatch watchTotal = new();

    private static bool appBasicConfigInit, appChlModuleInit, gameNewBasic, urInit, gameNew, gameNewLoad;
    private static bool newInstallForEvent;

    private readonly KestPerfBool newInstall = new("FirstLoading_newInstall");
    private readonly KestPerfBool firstShowAgreement = new("FirstLoading_firstShowAgreement");
    private readonly Stopwatch watchStep = new();

    /// <summary>The rest of the sign-in loop is left out, and the loop begins again.</summary>
    private bool startsOver;

    /// <summary>The lobby, held back until a login has succeeded.</summary>
    private SceneLoad? sceneLoadAsync;

    static QXFirstLoading() => Engine.OnReset(() =>
        appBasicConfigInit = appChlModuleInit = gameNewBasic = urInit = gameNew = gameNewLoad = newInstallForEvent = false);

    private static string elapsedTimeTotal => TimeText(watchTotal);

    public static void LoadingAnalyticsEvent(string eventName) =>
        KestAppTool.AnalyticsEvent(newInstallForEvent ? "newInstall_loading" : "loading", "step", eventName);

    public static void UserLoadCompleteDebug()
    {
        watchTotal.Stop();
        KestLog.Info($"### User Load Complete ,total time = {elapsedTimeTotal}");
    }

    protected override void OnStart() => StartRoutine(Guard(Run()));

    /// <summary>
    /// The back key is as good as the button that closes or refuses, or an OK for which nobody waits; other dialogs need an answer.
    /// </summary>
    protected override void OnStep()
    {
        if (!Keys.Released(Key.Escape) || FullScreenBlockController.blocksInput) return;
        if (KestModalDialogManager.instance.Living()?.callStack.Last is not { Value: var top }) return;
        foreach (var button in top.sceneObject.GetAllInChildren<KestModalDialogButton>())
            if (Closes(top, button.mb) && top.Exit(button.mb)) return;
        // The terms have buttons of their own; only at the first start they need an answer.
        if (top.sceneObject.Get<QXMsgBoxUserAgreement>() is { panelMulti.activeSelf: true } terms) terms.OnClickClose();
    }

    private static bool Closes(KestModalDialog dialog, ModalDialogExitCode code) =>
        code is ModalDialogExitCode.Close or ModalDialogExitCode.No || (code == ModalDialogExitCode.Ok && !dialog.callDict.ContainsKey(code));

    protected override void OnDestroy() => KestLog.Debug("QXFirstLoading:OnDestroy");

    private IEnumerable<Wait> Run()
    {
        BootReset();
        return InTurn(
            Now(AppSystemConfigSetup_FirstTimeOnly),
            Now(CheckFolders),
            AskForAgreement,
            SetUpChannel,
            SetUpEntry,
            Now(Game_New_Basic_FirstTimeOnly),
            RequestEntry,
            URUpdate,
            LoadAB,
            Now(LuaSetup),
            Now(CreateUI),
            Now(Game_New_FirstTimeOnly),
            Now(Game_Init),
            Now(CheckServerList),
            SignInLoop);
    }

    private IEnumerable<Wait> SignInLoop()
    {
        while (!isGameStartError && !gameInitAndLoginOK)
        {
            startsOver = false;
            var pass = InTurn(LoadAccount, SignIn, SignInWithAgent, FinishSignIn, ChooseServer, ChooseRole, MainServerConnect, LogIn);
            foreach (var wait in pass) yield return wait;
        }
    }

    /// <summary>Runs stages one after the other, until one of them fails or lets the sign-in start over.</summary>
    private IEnumerable<Wait> InTurn(params Func<IEnumerable<Wait>>[] stages) =>
        stages.TakeWhile(_ => !isGameStartError && !startsOver).SelectMany(stage => stage());

    /// <summary>A stage that waits for nothing.</summary>
    private static Func<IEnumerable<Wait>> Now(Action stage) => () =>
    {
        stage();
        return [];
    };

    private static string StateText(string key) => KestLocalization.Get("InitState", key);
    private static string TimeText(Stopwatch watch) => string.Create(Numbers.culture, $" time: {watch.Elapsed.TotalSeconds:0.000}");

    private void LogStep(string step, string detail = "")
    {
        KestLog.Debug($"<color=green>#{step}# OK{detail}: {TimeText(watchStep)}</color>");
        watchStep.Restart();
    }

    private void BootReset()
    {
        KestPersistentFile.defaultMode = KestFile.EncryptionMode.Normal;
        GlobalMisc.registerTipsShown = false;
        QXFirstLoadingState.Reset();
        // This screen tells of connection and login by itself.
        FullScreenBlockController.showGameClientState = false;
        Tweens.KillAll();
        QXAudioPlayer.StopBGM();
        watchTotal.Restart();
    }

    private static void AppSystemConfigSetup_FirstTimeOnly()
    {
        if (appBasicConfigInit) return;
        QXOption.languageChoice.Load("Default");
        GameSetup.StartLog(QXOption.languageChoice);
        appBasicConfigInit = true;
    }

    /// <summary>Finds a data folder that takes no files, or damaged keys, before anything depends on them.</summary>
    private static void CheckFolders()
    {
        GameFolders.CheckWritable();
        _ = SaveKeys.current;
        _ = DeploymentKeys.current;
    }

    private IEnumerable<Wait> AskForAgreement()
    {
        newInstall.Load(true);
        newInstallForEvent = newInstall;
        firstShowAgreement.Load(true);
        if (!firstShowAgreement) yield break;
        QXMsgBoxUserAgreement.ShowWindow(showOrAgree: false);
        yield return Wait.Until(() => QXMsgBoxUserAgreement.agree);
        firstShowAgreement.value = false;
    }

    private IEnumerable<Wait> SetUpChannel()
    {
        watchStep.Restart();
        AppChlModuleSetup_FirstTimeOnly();
        yield return Wait.Until(KestAppTool.IsInitOK);
    }

    private static void AppChlModuleSetup_FirstTimeOnly()
    {
        if (appChlModuleInit) return;
        appChlModuleInit = true;
        GameSetup.StartChannel();
        if (newInstallForEvent) KestAppTool.AnalyticsSetNewInstall();
        LoadingAnalyticsEvent("appCofigure");
    }

    private void Game_New_Basic_FirstTimeOnly()
    {
        if (!gameNewBasic)
        {
            LoadingAnalyticsEvent("gameNewBasic");
            Common.InitOption();
            stateDesc = StateText("Connecting");
            GameClient.Create();
            gameNewBasic = true;
        }
        screen.textDoNotQuitTips.text = KestLocalization.GetUI("InitUI", "DoNotQuit");
        goBackgound.Living()?.Send("MC_OptionLoaded");
    }

    private IEnumerable<Wait> Game_New_Load_FirstTimeOnly()
    {
        LoadingAnalyticsEvent("gameNewLoad");
        stateDesc = StateText("GameNewLoad");
        if (!gameNewLoad) return InTurn(Now(LoadUpdatedTexts), LoadTables);
        progress += configShare;
        return [];
    }

    private static void LoadUpdatedTexts()
    {
        if (KestURConfig.devMode)
        {
            if (!QXDialog.LoadFromResources()) FailLoad("QXDialog.Load");
        }
        else if (KestLocalization.LoadFromURAssetBundle() is not { } bundle) FailLoad("KestLocalization.LoadFromURAssetBundle");
        else if (!QXDialog.Load(bundle)) FailLoad("QXDialog.Load");
        else KestResourceManager.instance!.UnloadAssetBundleManual(bundle);
    }

    private IEnumerable<Wait> LoadTables()
    {
        yield return Wait.frame;
        LogStep("Game_New_LoadAsync-ResManager and Localization");
        progress += configShare / 2;
        Common.InitConfig(this);
        yield return Wait.Until(() => !Common.configLoadWait);
        if (!Common.configLoaded)
        {
            FailLoad("Common.InitBasicConfig");
            yield break;
        }
        foreach (var wait in GameSetup.OnTablesLoaded()) yield return wait;
        progress += configShare / 2;
        gameNewLoad = true;
        LogStep("Game_New_LoadAsync-Config");
    }

    private static void FailLoad(string what)
    {
        KestLog.Error($"Game_New_LoadAsync.{what} error");
        Stop(ErrorText("GameNewLoad"));
    }

    private IEnumerable<Wait> Game_Init_Load()
    {
        LoadingAnalyticsEvent("gameInitLoad");
        stateDesc = StateText("GameInitLoad");
        foreach (var wait in GameSetup.LoadGame(onThird: () => progress += initShare / 3)) yield return wait;
        LogStep("Game_Init_Load");
    }

    private IEnumerable<Wait> _LoadScene()
    {
        stateDesc = StateText("SceneLoad");
        KestLog.Debug($"LoadScene :{Time.frame}");
        var lobby = KestResourceManager.instance!.LoadSceneAsync(QXLobbyMain.sceneName, SceneMode.Single)!;
        lobby.allowActivation = false;
        sceneLoadAsync = lobby;
        var before = progress;
        while (lobby.progress < SceneLoad.readyProgress)
        {
            progress = before + sceneShare * lobby.progress / SceneLoad.readyProgress;
            yield return Wait.frame;
        }
        progress = before + sceneShare;
        LogStep("LoadScene");
        yield return Wait.frame;
    }

    /// <summary>Opens the dialog that begins the start anew; the reason chooses its texts.</summary>
    public static void ResetFirstLoading(string reason, string? errorMsg = null)
    {
        LoadingAnalyticsEvent($"errorReset_{reason}");
        if (errorMsg?.Length > longestErrorMsg) errorMsg = $"{errorMsg[..longestErrorMsg]}\n...";
        var message = string.IsNullOrEmpty(errorMsg)
            ? KestLocalization.GetUI("InitUI", $"ResetText_{reason}")
            : KestLocalization.FormatUIType("InitUI", $"ResetText_{reason}", errorMsg);
        ShowBox(reason == "Init" ? "MessageBoxFirstLoadingReset2" : "MessageBoxFirstLoadingReset")
            .ShowMsgWithText(message)
            .ShowLabelWithText(KestLocalization.GetUI("InitUI", $"ResetTitle_{reason}"))
            .SetExitCallback(ModalDialogExitCode.Ok, _ => ScreenLoading.GotoFirstLoading(async: false));
    }

    private static KestMessageBox ShowBox(string name) => (KestMessageBox)KestModalDialogManager.ShowWindow(name)!;
    private static string ErrorText(string key) => KestLocalization.Get("InitError", key);
    private static string Red(string text) => $"<color=#FF0000FF>{text}</color>";
    private static string RedReason(int rspCode) => Red(RspCodeBasic.GetMsg(rspCode));

    /// <summary>Ends the start; the text stays on the screen.</summary>
    private static void Stop(string text)
    {
        stateDesc = text;
        isGameStartError = true;
    }

    private static void StopAndOfferReset(string errorKey, string reason, string? errorMsg = null)
    {
        Stop(ErrorText(errorKey));
        ResetFirstLoading(reason, errorMsg);
    }

    /// <summary>Steps the stages; whatever they throw ends in a dialog, so that no start leaves the player before a dead screen.</summary>
    private static IEnumerator<Wait> Guard(IEnumerable<Wait> stages)
    {
        using var waits = stages.GetEnumerator();
        // Without a screen the start has just been asked to begin anew, and this one ends with its scene.
        while (QXFirstLoadingUIPanel.isShown && Advance(waits)) yield return waits.Current;
    }

    private static bool Advance(IEnumerator<Wait> waits)
    {
        try
        {
            return waits.MoveNext();
        }
        catch (Exception error)
        {
            KestLog.Error($"FirstLoad error: {error.Message}", error.StackTrace);
            var reason = error is IOException or UnauthorizedAccessException or InvalidDataException ? "Storage" : "Fault";
            StopAndOfferReset(reason, reason, error.Message);
            return false;
        }
    }
}
