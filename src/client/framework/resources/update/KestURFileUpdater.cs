using System.Globalization;

namespace Game;

/// <summary>
/// Brings the folder of updated resources in line with the resource server: takes out what came with the game, compares, asks the player,
/// downloads and cleans up. A file counts only after its signature was checked, so a run that breaks off is completed by the next one.
/// </summary>
public sealed partial class KestURFileUpdater : Component
{
    public const int kFileProcessCountPerFrame = 7;
    private const int mostRetries = 301;
    private const int quickRetries = 10;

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
    private string dataBase = "";
    private byte[] serverIndex = [];
    private readonly List<KestURUpdateFileTask> missing = [];
    private bool _localVerifyFail;

    static KestURFileUpdater() => Engine.OnReset(() => _instance = null);

    /// <summary>The updater; made when there is none.</summary>
    public static KestURFileUpdater instance => _instance != null ? _instance : _instance = Create(null);

    /// <summary>No run is under way, and there was one.</summary>
    public bool initialize { get; private set; }

    public IKestHttpDownloader downloader { get; set; } = null!;

    /// <summary>The version time of the folder of updated resources; "0" when its index can't be read.</summary>
    public string urdataTime
    {
        get
        {
            try
            {
                return IndexEntry.TimeIn(indexPath);
            }
            catch (Exception error) when (error is IOException or UnauthorizedAccessException)
            {
                return "0";
            }
        }
    }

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
            wait.diskError = error is IOException or UnauthorizedAccessException ? error.Message : null;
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

    /// <summary>Fetches the server's index, with patience.</summary>
    private IEnumerable<Wait> FetchIndex()
    {
        var isTest = _useTestIndex;
        // The stamp only keeps caches from answering.
        var stamp = DateTime.Now.ToString("yyyymmddhhmmss", CultureInfo.InvariantCulture);
        for (var retries = 0; ;)
        {
            var platform = $"{KestURConfig.runtimePlatform.ToLowerInvariant()}{(isTest ? "-test" : "")}/";
            dataBase = _downloadUrl + platform;
            var url = $"{_indexUrl}{platform}{KestURConfig.updatableResourceIndexFileName}?v={stamp}";
            using var request = new WebRequest(url) { certificateCheck = URCertificateHandler.instance };
            yield return Wait.For(request.Send());
            if (!request.isError)
            {
                serverIndex = request.data;
                yield break;
            }
            var reason = $"url={url} :: error={request.error}";
            if (isTest && request.status == 404)
            {
                KestLog.Info($"Download file index fail use test-index, use normal and try again: {reason}");
                isTest = false;
                continue;
            }
            if (retries >= mostRetries) throw IndexFailure(request, reason);
            retries++;
            KestLog.Info($"Download file index fail,try again: {reason}");
            var pause = retries > quickRetries ? 0.5f : 0.25f;
            yield return Wait.RealSeconds(request.isHttpError ? 2 * pause : pause);
        }
    }

    private static UpdateFailure IndexFailure(WebRequest request, string reason)
    {
        var type = request.isHttpError ? KestURFileUpdateWait.ErrorType_Download : KestURFileUpdateWait.ErrorType_File;
        return new UpdateFailure(type, $"Download file index fail : {reason}", "index", $"({request.status}){request.error}")
        {
            logText = $"Download file index fail: {reason}",
        };
    }

    private IEnumerable<Wait> Update(bool isFresh)
    {
        wait.state = KestURFileUpdateWait.State.Compare;
        if (!KestURConfig.updateMode) yield break;
        foreach (var step in FetchIndex()) yield return step;
        var lines = TextAsset.Decode(serverIndex).Split('\n');
        _serverDataTime = IndexEntry.TimeOf(lines[0]);
        if (_serverDataTime == "0")
            throw new UpdateFailure(KestURFileUpdateWait.ErrorType_File, "update-resource check time, not !!time in server's index file");
        wait.messageImp = $"check URData time, _serverTime={_serverDataTime}";
        _localUrdataTime = urdataTime;
        var isAhead = Compare(_localUrdataTime, _serverDataTime, "update-resource check time, time compare error and continue:") > 0;
        foreach (var step in isAhead ? KeepOwnFiles(isFresh) : FollowIndex(lines)) yield return step;
    }

    /// <summary>Files newer than the server's stay, unless they are damaged.</summary>
    private IEnumerable<Wait> KeepOwnFiles(bool isFresh)
    {
        wait.messageImp = "update-resource check time, local > server, no need update.";
        if (isFresh) yield break;
        foreach (var step in VerifyLocalFiles()) yield return step;
        if (!_localVerifyFail) yield break;
        foreach (var step in Extract().Concat(Update(isFresh: true))) yield return step;
    }

    private IEnumerable<Wait> FollowIndex(string[] lines)
    {
        // An index that can't be followed must not become ours: with its time, no later run would replace it.
        var entries = ReadEntries(lines);
        KestFile.WriteAllBytes(indexPath, serverIndex);
        wait.total = lines.Length;
        foreach (var step in FindMissing(entries)) yield return step;
        if (missing.Count == 0) yield break;
        yield return Wait.frame;
        foreach (var step in ConfirmAndDownload()) yield return step;
        if (!_downloadConfireResult) yield break;
        foreach (var step in Collate(entries)) yield return step;
    }

    /// <summary>Decides file by file what stays and what has to be fetched.</summary>
    private IEnumerable<Wait> FindMissing(IndexEntry[] entries)
    {
        missing.Clear();
        foreach (var entry in entries)
        {
            if (++wait.current % kFileProcessCountPerFrame == 0) yield return Wait.frame;
            wait.messageImp = $"Compare {entry.name}";
            var place = PlaceOf(entry.name);
            if (CanStay(entry, place)) continue;
            Delete(place);
            missing.Add(new KestURUpdateFileTask(entry, dataBase));
        }
        wait.messageImp = "Compare Complete";
    }

    /// <summary>A file that the server has changed stays too, unless its update is wanted.</summary>
    private bool CanStay(IndexEntry entry, string place) => FindFault(entry, place) switch
    {
        null => true,
        "idx:hash" or "idx:sign" => !entry.enableUpdate,
        _ => false,
    };

    /// <summary>Checks all files against the folder's own index, when the server has nothing newer.</summary>
    private IEnumerable<Wait> VerifyLocalFiles()
    {
        _localVerifyFail = false;
        wait.current = 0;
        wait.messageImp = "NoUpdate-VerifyLocalFile Start...";
        foreach (var entry in OwnEntries())
        {
            if (++wait.current % kFileProcessCountPerFrame == 0) yield return Wait.frame;
            if (entry.name == KestURConfig.updatableResourceDirName) continue;
            if (FindFault(entry, PlaceOf(entry.name)) is { } fault)
            {
                wait.messageImp = $"NoUpdate-VerifyLocalFile fail:{entry.name},{fault}";
                _localVerifyFail = true;
                yield break;
            }
            wait.messageImp = $"NoUpdate-VerifyLocalFile ({wait.current}/{wait.total}): {entry.name}";
        }
        if (!_localVerifyFail) wait.messageImp = "NoUpdate-VerifyLocalFile Complete";
    }

    // An index that is damaged is made anew like any other file.
    private IndexEntry[] OwnEntries()
    {
        try
        {
            var lines = File.ReadAllLines(indexPath);
            wait.total = lines.Length - 1;
            return ReadEntries(lines);
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException or FormatException
            or OverflowException or ArgumentException or UpdateFailure)
        {
            wait.messageImp = $"NoUpdate-VerifyLocalFile fail:{error.Message}";
            _localVerifyFail = true;
            return [];
        }
    }

    /// <summary>The first thing that is wrong with a file and its record; null when all is well.</summary>
    private string? FindFault(IndexEntry entry, string place)
    {
        if (!File.Exists(place)) return "fs:file";
        if (!File.Exists(RecordOf(place))) return "fs:md5";
        if (entry.extension == KestAssetBundleExt.dynamic && !File.Exists(AssetsOf(place))) return "fs:asset";
        try
        {
            if (File.ReadAllText(RecordOf(place)).Split('|') is not [var hash, var sign, ..]) return "inv:md5";
            if (hash != entry.hash) return "idx:hash";
            if (sign != entry.sign) return "idx:sign";
            return Verifies(place, sign) ? null : "vfy:sign";
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            return "fs:read";
        }
    }
}
