/*
 * Carries the start from the first scene's setup to the point where sign-in can begin. Run chains
 * the stages through InTurn, which begins no further stage once isGameStartError is set, so a
 * stage reports failure by calling Stop or StopAndOfferReset and returns no result. Stages hand
 * their results on in fields, which fixes their order: entryInfo feeds URUpdate and Game_Init, and
 * hasNewFiles tells OpenBundles whether open bundles may be kept. The static flags urInit and
 * gameNew outlive the scene, so a later start skips work that is done, while clearing urInit makes
 * it update again.
 */
using UpdateStep = Game.KestURFileUpdateWait.State;
using static Game.QXFirstLoadingState;

namespace Game;

/// <content>
/// Asks the entry server where all else is, brings the content up to date, opens its bundles, and starts scripts and sounds.
/// </content>
public sealed partial class QXFirstLoading
{
    private const string updaterName = "URFileUpdater";
    private const string bundleManagerName = "AssetBundleManager";
    private const int filesPerDot = 6;
    private const long kilobyte = 1 << 10, megabyte = 1 << 20, gigabyte = 1 << 30;
    private const int mostEntryTries = 10;
    private const int entryTimeout = 5;
    private const string backgroundName = "Background";

    /// <summary>An update has run, so that bundles which are open may be those of before.</summary>
    private bool hasNewFiles;

    /// <summary>
    /// These fields are null in spite of their types until their stage has run: entryServer until
    /// FindEntry, entryInfo until AskEntry, the panels until CreateUI. Code that reads them belongs
    /// in a later stage.
    /// </summary>
    private EntryServer entryServer = null!;
    private EntryInfo entryInfo = null!;
    private QXFirstLoadingServerSelectMainPanel serverSelectPanel = null!;
    private QXFirstLoadingUserSignInPanel userSignInPanel = null!;
    private QXFirstLoadingUserAggregateSignInPanel userAggregateSignInPanel = null!;
    private SceneObject? goBackgound;

    /// <summary>What the background is told; the numbers are those of its messages.</summary>
    private enum BackgroundStage { Preparing = 1, Asking = 2, LoggingIn = 3 }

    private static KestFacade facade => KestFacade.Init();
    /// <summary>
    /// Valid only while the panel exists; Guard checks isShown before each step, so a stage may use
    /// it between two waits without a check of its own.
    /// </summary>
    private static QXFirstLoadingUIPanel screen => QXFirstLoadingUIPanel.instance!;

    private IEnumerable<Wait> SetUpEntry()
    {
        ClientDebugManager.AppConfigureInit();
        QXFirstLoadingEntryCtrl.Load(ClientDebugManager.debugEnable);
        ClientDebugManager.EnableDebugModeLockPanel(true);
        LoadBackground();
        progress = noProgress;
        yield return Wait.frame;
    }

    /// <summary>
    /// Two stages rather than one, so that InTurn leaves out AskEntry when FindEntry has stopped
    /// the start for want of an address.
    /// </summary>
    private IEnumerable<Wait> RequestEntry() => InTurn(FindEntry, AskEntry);

    private IEnumerable<Wait> FindEntry()
    {
        var url = EntryAddress.Configured(ClientDebugManager.entryURL);
        if (url == "")
        {
            stateDesc = StateText("OwnServer");
            var own = EntryAddress.StartOwnServer();
            // Waits frame by frame until the server has left its starting state, whether it came
            // up or failed; entryUrl then tells which, being null after a failure.
            yield return Wait.Until(() => !own.isStarting);
            if (own.entryUrl is null) StopAndOfferReset("OwnServer", "OwnServer", own.failure);
            else LogStep("OwnServer");
            url = own.entryUrl ?? "";
        }
        KestLog.Debug($"EntryServer url = {url}");
        entryServer = GameSetup.OpenEntry(url, QXFirstLoadingEntryCtrl.IsPreview(), QXFirstLoadingEntryCtrl.IsRegression());
    }

    private IEnumerable<Wait> AskEntry()
    {
        // Each pass sends a new request, and at most ten are sent. After the last, entryInfo still
        // holds the final answer, from which the error below is made.
        for (var tries = 0; tries < mostEntryTries; tries++)
        {
            stateDesc = StateText("Connecting") + (tries == 0 ? "..." : "....");
            KestLog.Debug("EntryInfoRequest start");
            entryInfo = entryServer.GetEntryInfo(entryTimeout);
            yield return Wait.For(entryInfo);
            KestLog.Debug($"EntryInfoRequest end: rspState={entryInfo.rspState}, rspCode={entryInfo.rspCode}");
            // Done for each answer, failed ones included, and before the code is judged, so the
            // client config is handed over even when the start is about to stop.
            GameSetup.TakeClientConfig(entryInfo);
            if (TakeFinalAnswer()) yield break;
            KestLog.Warning($"EntryInfoRequest fail,try again,errorCode={entryInfo.rspCode}");
            yield return Wait.frame;
        }
        // An answer that could not be parsed gets its own text with the server object's remark;
        // other codes show their message with the number behind it, in the form message(code).
        if (entryInfo.rspCode == RspCodeBasic.RspDataParseError) StopAndOfferReset("EntryAnswer", "EntryAnswer", entryInfo.remark);
        else StopAndOfferReset("Connecting", "EntryConnect", $"{RspCodeBasic.GetMsg(entryInfo.rspCode)}({entryInfo.rspCode})");
    }

    /// <summary>False when another try might bring a better answer.</summary>
    private bool TakeFinalAnswer()
    {
        // Success and the two refusals are final. The refusals call Stop, so AskEntry ends and
        // InTurn begins nothing more; they offer no reset dialog, unlike running out of tries. Any
        // other code returns false and costs one try.
        switch (entryInfo.rspCode)
        {
            case RspCodeBasic.Succ:
                UserGlobalServer.Create(entryInfo.userURL, GameClient.hostObject);
                LogStep("EntryInfo");
                return true;
            case RspCodeBasic.ClientError:
                Stop(RedReason(entryInfo.rspCode));
                return true;
            case RspCodeBasic.ClientVersionExpired:
                KestModalDialogManager.ShowWindow("MessageBoxFirstLoadingDownloadNewVerison");
                Stop("");
                return true;
            default:
                return false;
        }
    }

    private IEnumerable<Wait> URUpdate()
    {
        state = State_URUpdate;
        LoadingAnalyticsEvent("urupdate");
        // urInit is static, so a start after a finished update goes straight on to the bundles.
        // OpenBundles and LuaSetup clear it on failure to bring the next start back through here.
        if (urInit || KestURConfig.devMode) yield break;
        KestLog.Debug($"#URUpdate# Start : {entryInfo.urindexURL} | {entryInfo.urdataURL}");
        ClearProgress();
        var updater = facade.GetManager<KestURFileUpdater>(updaterName) ?? facade.AddManager<KestURFileUpdater>(updaterName);
        var update = StartUpdate(updater);
        while (!update.isDone && !update.isError)
        {
            ShowUpdate(update);
            yield return Wait.frame;
        }
        // ShowUpdate may last have run during the download and left the tip visible, so it is
        // hidden here for both outcomes.
        screen.textDoNotQuitTips.sceneObject.SetActive(false);
        if (update.isError) FailUpdate(update);
        else FinishUpdate(updater);
    }

    private KestURFileUpdateWait StartUpdate(KestURFileUpdater updater)
    {
        updater.SetTest(QXFirstLoadingEntryCtrl.IsPreview() || GameMainCfg.urUseTestIndex);
        var concurrency = entryInfo.urDownloadConcurrency;
        // An answer without a usable number, such as 0, falls back to the INI setting, and to 1 if
        // that is not set.
        if (concurrency < 1) concurrency = ServerINI.instance.GetInt("URDownload.Concurrency", 1);
        var update = updater.InitAsync(entryInfo.urindexURL, entryInfo.urdataURL, concurrency, OnDownloadConfirm);
        // Lower case by invariant rules keeps event names the same in every system language: the
        // state Download becomes urupdate_download.
        update.stateChangeNotify = step => LoadingAnalyticsEvent($"urupdate_{step}".ToLowerInvariant());
        return update;
    }

    private static void ShowUpdate(KestURFileUpdateWait update)
    {
        var text = StateText($"URUpdate_{update.state}");
        // The dots move with the files handled, not with time: current 0 to 5 gives one dot, 6 to
        // 11 two, 12 to 17 three, and 18 begins again with one.
        var waiting = text + dots[update.current / filesPerDot % dots.Length];
        (progress, stateDesc) = update.state switch
        {
            UpdateStep.Download => (update.progress, $"{text} {update.textProgress}"),
            _ when KestURConfig.hideURDataProcessInfo => (noProgress, ""),
            UpdateStep.Extract => (update.progress, text),
            UpdateStep.Compare => (noProgress, waiting),
            _ => (1, waiting),
        };
        screen.textDoNotQuitTips.sceneObject.SetActive(update.state == UpdateStep.Download);
    }

    /// <summary>
    /// Handed to the updater as a callback that it can step. It reports back only after OK has been
    /// pressed, so there is no path that passes on a refusal.
    /// </summary>
    private static IEnumerator<Wait> OnDownloadConfirm(long totalSize, KestURFileUpdater updater)
    {
        var confirmed = false;
        LoadingAnalyticsEvent("download_wait_confirm");
        ShowBox("MessageBoxFirstLoadingDownloadDataConfirm")
            .ShowMsgWithText(KestLocalization.FormatUIType("InitUI", "DownloadConfirmText", SizeText(totalSize)))
            .SetExitCallback(ModalDialogExitCode.Ok, _ => confirmed = true);
        yield return Wait.Until(() => confirmed);
        LoadingAnalyticsEvent("download_start");
        updater.SetDownloadConfirmResult(true);
    }

    /// <summary>
    /// The limits are exclusive, so a value of exactly one unit stays in the smaller one: 1048576
    /// bytes give 1024.0KB, 1572864 give 1.5MB, and 0 gives 0.0KB. The fixed culture keeps the
    /// decimal sign the same everywhere.
    /// </summary>
    internal static string SizeText(long bytes) => bytes switch
    {
        > gigabyte => string.Create(Numbers.culture, $"{(double)bytes / gigabyte:f1}GB"),
        > megabyte => string.Create(Numbers.culture, $"{(double)bytes / megabyte:f1}MB"),
        _ => string.Create(Numbers.culture, $"{(double)bytes / kilobyte:f1}KB"),
    };

    private static void FailUpdate(KestURFileUpdateWait update)
    {
        KestLog.Error($"FirstLoad.KestURFileUpdater error: {update.messsage}");
        // Type and detail go into shared state besides the dialog; the detail is filled only for
        // download errors, where it names the file and the reason.
        gameStartErrorType = update.errorType;
        if (update.errorType == KestURFileUpdateWait.ErrorType_Download)
        {
            gameStartErrorDetail = $"{update.errorFile}\n{update.errorReason}";
            StopAndOfferReset("URUpdate_DownloadError", "Download", gameStartErrorDetail);
        }
        else
        {
            // A disk that has run full is told of with its place.
            GameFolders.CheckWritable();
            StopAndOfferReset("URUpdate_FileError", update.diskError is null ? "Init" : "Storage", update.diskError);
        }
    }

    private void FinishUpdate(KestURFileUpdater updater)
    {
        GameClient.urListMD5 = KestSecurity.MD5File(KestURConfig.updatableResourceIndexPath, upperOrLower: false);
        GameClient.urdataTime = updater.urdataTime;
        ClearProgress();
        LogStep("URUpdate", $",urListMD5={GameClient.urListMD5} | {GameClient.urdataTime}");
        LoadingAnalyticsEvent("urupdate_complete");
        // The two flags differ in lifetime: urInit is static and spares later starts the update,
        // while hasNewFiles belongs to this component and only makes this start open its bundles
        // afresh.
        urInit = hasNewFiles = true;
    }

    /// <summary>
    /// OpenBundles may end early because the bundles can be kept, and the resource manager is still
    /// added; only a failed opening skips it.
    /// </summary>
    private IEnumerable<Wait> LoadAB() => InTurn(OpenBundles, Now(GameSetup.AddResourceManager));

    private IEnumerable<Wait> OpenBundles()
    {
        state = State_ABInit;
        LoadingAnalyticsEvent("loadAB");
        stateDesc = StateText("LoadAssetBundle") + "...";
        yield return Wait.frame;
        var bundles = facade.GetManager<KestAssetBundleManager>(bundleManagerName);
        // Bundles are kept only if no update ran in this start and the manager is both initialised
        // and free of errors. Otherwise InitAsync runs again, on the living manager if there is
        // one.
        if (KestURConfig.devMode || (!hasNewFiles && bundles.Living() is { initialize: true, error: false })) yield break;
        var opening = (bundles.Living() ?? facade.AddManager<KestAssetBundleManager>(bundleManagerName)).InitAsync();
        stateDesc = StateText("LoadAssetBundle");
        yield return Wait.Until(() => opening.isDone || opening.isError);
        if (opening.isError)
        {
            KestLog.Error($"FirstLoad.KestAssetBundleManager error: {opening.messsage}");
            // Only another update can mend the files.
            urInit = false;
            StopAndOfferReset("LoadAssetBundle", "Init");
            yield break;
        }
        KestLogEvent.Event("Loading", $"LoadAssetBundle-Time:{TimeText(watchStep)}", "");
        LogStep("ResLoad-LoadAssetBundle");
    }

    private void LuaSetup()
    {
        LoadingAnalyticsEvent("luaSetup");
        if (KestLuaClient.isInit) return;
        stateDesc = StateText("LuaSetup") + "...";
        // The flag is cleared before the scripts start and put back after success, so an exception
        // thrown by StartScripts also leaves it cleared. Putting back the old value, not true,
        // keeps it false where no update ran, as in devMode.
        var wasUpdated = urInit;
        // Only another update can mend scripts that don't start.
        urInit = false;
        if (!GameSetup.StartScripts(GlobalSystem.luaEnableBitCode))
        {
            KestLog.Error("FirstLoad.LuaSetup error");
            StopAndOfferReset("LuaSetup", "Init");
            return;
        }
        urInit = wasUpdated;
        LogStep("LuaSetup");
    }

    private void CreateUI()
    {
        Panel("FirstLoadingAnnouncementPanel");
        Panel("FirstLoadingMenuPanel");
        serverSelectPanel = Panel("FirstLoadingServerSelectMainPanel").Get<QXFirstLoadingServerSelectMainPanel>()!;
        userSignInPanel = Panel("FirstLoadingUserSignPanel").Get<QXFirstLoadingUserSignInPanel>()!;
        userAggregateSignInPanel = Panel("FirstLoadingUserAggregateSignPanel").Get<QXFirstLoadingUserAggregateSignInPanel>()!;
    }

    /// <summary>
    /// Needs the resource manager that LoadAB adds. A panel already under the root is reused, which
    /// works because a new one is given the name that Find looks for.
    /// </summary>
    private static SceneObject Panel(string name)
    {
        if (screen.uiRoot.Find(name) is { } present) return present;
        var panel = SceneObject.Instantiate(KestResourceManager.instance!.LoadAsset<SceneObject>("GUI/Prefab", name)!, screen.uiRoot);
        panel.name = name;
        panel.localScale = Vector3.one;
        panel.GetOrAdd<UIRect>().Fill();
        return panel;
    }

    private void Game_New_FirstTimeOnly()
    {
        if (gameNew) return;
        LoadingAnalyticsEvent("gameNew");
        stateDesc = StateText("GameNew");
        GameSetup.NewGame();
        // Set only after NewGame has returned, so a start that failed inside it tries again next
        // time.
        gameNew = true;
        LogStep("GameNew");
    }

    private void Game_Init()
    {
        LoadingAnalyticsEvent("gameInit");
        stateDesc = StateText("GameInit") + "...";
        GameSetup.InitGame(entryInfo);
        LogStep("GameBasic_Init");
    }

    private static void CheckServerList()
    {
        // Without any server Stop leaves the text on the screen and the sign-in loop is not
        // entered. Otherwise the total time ends here, so the player's time at sign-in is not
        // counted.
        if (!MainServerList.HasServerEntry())
        {
            Stop(ErrorText("NoValidServer"));
            return;
        }
        watchTotal.Stop();
        KestLog.Info($"### Game Init Complete ,total time = {elapsedTimeTotal}");
        LoadingAnalyticsEvent("signin_start");
    }

    /// <summary>An earlier update may have brought another picture than the one that came with the game.</summary>
    private void LoadBackground()
    {
        goBackgound = screen.uiRoot.Find(backgroundName);
        var path = $"{KestURConfig.updatableResourcePath}/loading.abm";
        // A missing file, a bundle that does not open and a bundle without this object all end in
        // the else branch, which keeps the present background.
        if (File.Exists(path) && Bundle.OpenFile(path)?.Load<SceneObject>(backgroundName) is { } updated) ReplaceBackground(updated);
        else ShowBackgroundStage(BackgroundStage.Preparing);
        LogStep("LoadBackground");
    }

    private void ReplaceBackground(SceneObject template)
    {
        if (goBackgound != null) Destroy(goBackgound);
        goBackgound = SceneObject.Instantiate(template, screen.uiRoot);
        goBackgound.name = backgroundName;
        goBackgound.siblingIndex = 1;
        goBackgound.GetOrAdd<UIRect>().Fill();
    }

    /// <summary>
    /// The enum value is part of the message name: Asking, 2, sends MC_Stage2. Renumbering the enum
    /// would therefore break the link with the background.
    /// </summary>
    private void ShowBackgroundStage(BackgroundStage stage) => goBackgound.Living()?.Broadcast($"MC_Stage{(int)stage}");
}
