using static Game.QXFirstLoadingState;
using UpdateStep = Game.KestURFileUpdateWait.State;

namespace Game;

/// <content>Brings the content up to date and opens its bundles.</content>
public sealed partial class QXFirstLoading
{
    private const string updaterName = "URFileUpdater";
    private const string bundleManagerName = "AssetBundleManager";
    private const int filesPerDot = 6;
    private const long kilobyte = 1 << 10, megabyte = 1 << 20, gigabyte = 1 << 30;

    /// <summary>An update has run, so that bundles which are open may be those of before.</summary>
    private bool hasNewFiles;

    private static KestFacade facade => KestFacade.Init();

    internal static string SizeText(long bytes) => bytes switch
    {
        > gigabyte => string.Create(Numbers.culture, $"{(double)bytes / gigabyte:f1}GB"),
        > megabyte => string.Create(Numbers.culture, $"{(double)bytes / megabyte:f1}MB"),
        _ => string.Create(Numbers.culture, $"{(double)bytes / kilobyte:f1}KB"),
    };

    private IEnumerable<Wait> URUpdate()
    {
        state = State_URUpdate;
        LoadingAnalyticsEvent("urupdate");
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
        screen.textDoNotQuitTips.sceneObject.SetActive(false);
        if (update.isError) FailUpdate(update);
        else FinishUpdate(updater);
    }

    private KestURFileUpdateWait StartUpdate(KestURFileUpdater updater)
    {
        updater.SetTest(QXFirstLoadingEntryCtrl.IsPreview() || GameMainCfg.urUseTestIndex);
        var concurrency = entryInfo.urDownloadConcurrency;
        if (concurrency < 1) concurrency = ServerINI.instance.GetInt("URDownload.Concurrency", 1);
        var update = updater.InitAsync(entryInfo.urindexURL, entryInfo.urdataURL, concurrency, OnDownloadConfirm);
        update.stateChangeNotify = step => LoadingAnalyticsEvent($"urupdate_{step}".ToLowerInvariant());
        return update;
    }

    private static void ShowUpdate(KestURFileUpdateWait update)
    {
        var text = StateText($"URUpdate_{update.state}");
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

    private static void FailUpdate(KestURFileUpdateWait update)
    {
        KestLog.Error($"FirstLoad.KestURFileUpdater error: {update.messsage}");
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
            StopAndOfferReset("URUpdate_FileError", "Init");
        }
    }

    private void FinishUpdate(KestURFileUpdater updater)
    {
        GameClient.urListMD5 = KestSecurity.MD5File(KestURConfig.updatableResourceIndexPath, upperOrLower: false);
        GameClient.urdataTime = updater.urdataTime;
        ClearProgress();
        LogStep("URUpdate", $",urListMD5={GameClient.urListMD5} | {GameClient.urdataTime}");
        LoadingAnalyticsEvent("urupdate_complete");
        urInit = hasNewFiles = true;
    }

    private IEnumerable<Wait> LoadAB() => InTurn(OpenBundles, Now(GameSetup.AddResourceManager));

    private IEnumerable<Wait> OpenBundles()
    {
        state = State_ABInit;
        LoadingAnalyticsEvent("loadAB");
        stateDesc = StateText("LoadAssetBundle") + "...";
        yield return Wait.frame;
        var bundles = facade.GetManager<KestAssetBundleManager>(bundleManagerName);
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
}
