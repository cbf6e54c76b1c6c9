namespace Game;

/// <summary>
/// Brings the folder of updated resources in line with the resource server: takes out what came with the game, compares, asks the player,
/// downloads and cleans up. A file counts only after its signature was checked, so a run that breaks off is completed by the next one.
/// </summary>
public sealed partial class KestURFileUpdater : Component
{
    public const int kFileProcessCountPerFrame = 7;

    private static KestURFileUpdater? _instance;

    private KestURFileUpdateWait wait = new();
    private KestSecurityRSA signs = null!;
    private Func<long, KestURFileUpdater, IEnumerator<Wait>>? _downloadConfirmCallback;
    private string _localUrdataTime = "0";
    private string _appPackagedDataTime = "0";
    private string _serverDataTime = "0";
    private string _indexUrl = "";
    private string _downloadUrl = "";
    private int _downloadConcurrency = 1;
    private bool _downloadConfireResult = true;
    private bool _useTestIndex;

    static KestURFileUpdater() => Engine.OnReset(() => _instance = null);

    /// <summary>The updater; made when there is none.</summary>
    public static KestURFileUpdater instance => _instance != null ? _instance : _instance = Create(null);

    /// <summary>No run is under way, and there was one.</summary>
    public bool initialize { get; private set; }

    public IKestHttpDownloader downloader { get; set; } = null!;

    /// <summary>The version time of the folder of updated resources.</summary>
    public string urdataTime => IndexEntry.TimeIn(indexPath);

    private static string folder => KestURConfig.updatableResourcePath;
    private static string indexPath => KestURConfig.updatableResourceIndexPath;
    private static string packagedIndexPath => $"{KestURConfig.urPackagedDataRuntimePath}/{KestURConfig.updatableResourceIndexFileName}";

    public static KestURFileUpdater Create(SceneObject? attachTo) =>
        (attachTo.Living() ?? new SceneObject("KestURFileDownloader")).Add<KestURFileUpdater>();

    protected override void OnCreate() => downloader = sceneObject.Add<KestEngineDownloader>();

    /// <summary>Chooses the index of the testers, where the server has one.</summary>
    public void SetTest(bool isTest) => _useTestIndex = isTest;

    /// <summary>The player's answer to the size of the download; false ends the run.</summary>
    public void SetDownloadConfirmResult(bool yes) => _downloadConfireResult = yes;

    /// <summary>Starts a run; ask the returned object once a frame how far it is.</summary>
    public KestURFileUpdateWait InitAsync(
        string indexUrl, string downloadUrl, int downloadConcurrency,
        Func<long, KestURFileUpdater, IEnumerator<Wait>>? downloadConfirmCallback)
    {
        (_indexUrl, _downloadUrl) = (WithSlash(indexUrl), WithSlash(downloadUrl));
        _downloadConcurrency = Math.Max(downloadConcurrency, 1);
        _downloadConfirmCallback = downloadConfirmCallback;
        initialize = false;
        signs = new KestSecurityRSA(null, KestURConfig.rsaPublicKey);
        wait = new KestURFileUpdateWait();
        StopRoutines();
        downloader.Free();
        StartRoutine(Guard(Run()));
        return wait;
    }

    /// <summary>Steps a run; whatever goes wrong in it ends it and is told to whoever waits.</summary>
    private IEnumerator<Wait> Guard(IEnumerable<Wait> run)
    {
        using var steps = run.GetEnumerator();
        while (Advance(steps)) yield return steps.Current;
        initialize = true;
    }

    private bool Advance(IEnumerator<Wait> steps)
    {
        try
        {
            wait.isDoneImp = !steps.MoveNext();
        }
        catch (Exception error)
        {
            var failure = error as UpdateFailure ?? new UpdateFailure(KestURFileUpdateWait.ErrorType_File, error.Message);
            downloader.Free();
            wait.messageImp = failure.Message;
            KestLog.Error(failure.logText);
            wait.errorType = failure.errorType;
            wait.errorFile = failure.file;
            wait.errorReason = failure.reason;
            wait.isErrorImp = true;
            wait.isDoneImp = failure.isEnd;
            return false;
        }
        return !wait.isDoneImp;
    }

    private IEnumerable<Wait> Run()
    {
        var isExtracting = NeedsExtraction(out var isPackageValid);
        if (!isPackageValid) yield break;
        yield return Wait.frame;
        if (isExtracting)
            foreach (var step in Extract()) yield return step;
        foreach (var step in Update(isExtracting)) yield return step;
    }

    /// <summary>Whether what came with the game is newer than what is there.</summary>
    private bool NeedsExtraction(out bool isPackageValid)
    {
        isPackageValid = true;
        if (!File.Exists(indexPath))
        {
            wait.messageImp = "check URData time, no updated resources in the data folder, need extract.";
            return true;
        }
        wait.messageImp = "check URData time, start...";
        _localUrdataTime = urdataTime;
        wait.messageImp = _localUrdataTime == "0"
            ? "check URData time, not !!time in index file, need extract."
            : $"check URData time, _localUrdataTime={_localUrdataTime}";
        _appPackagedDataTime = IndexEntry.TimeIn(packagedIndexPath);
        isPackageValid = _appPackagedDataTime != "0";
        wait.messageImp = isPackageValid
            ? $"check URData time, _appPackagedDataTime={_appPackagedDataTime}"
            : "check URData time, the packaged index has no !!time";
        if (!isPackageValid || _localUrdataTime == "0") return true;
        var order = Compare(_localUrdataTime, _appPackagedDataTime, "check URData time, compare error, need extract:");
        if (order < 0) wait.messageImp = "check URData time, the packaged data is newer, need extract.";
        return order is null or < 0;
    }

    /// <summary>Compares two version times; null, after a message, when one is no number.</summary>
    private int? Compare(string time, string other, string failure)
    {
        if (long.TryParse(time, Numbers.culture, out var a) && long.TryParse(other, Numbers.culture, out var b))
            return a.CompareTo(b);
        wait.messageImp = $"{failure}\"{time}\" or \"{other}\" is no number";
        return null;
    }

    private static string WithSlash(string url) => url.EndsWith('/') ? url : $"{url}/";
}
