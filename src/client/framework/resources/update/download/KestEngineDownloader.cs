/*
 * Works through a list of files in which each entry owns its current request. Init opens a round
 * and must come before AddTask, because it empties the list. OnStep then settles finished
 * requests, fills free slots in the order of adding, and swaps a failed request for a new one
 * until the file arrives or its tries run out. The queries read the same list, and Free closes the
 * round.
 */
namespace Game;

/// <summary>Fetches several files at once, each straight to its place, and tries again where one fails.</summary>
public sealed class KestEngineDownloader : Component, IKestHttpDownloader
{
    /// <summary>
    /// Compared before tryCount is raised: failures 1 to 61 find 0 to 60 and lead to another try,
    /// failure 62 finds 61 and ends it, so a file gets at most 62 requests.
    /// </summary>
    private const int MaxFailCount = 60;

    private readonly List<Download> tasks = [];
    private int concurrency = 1;

    private sealed class Download(KestURUpdateFileTask task)
    {
        internal readonly KestURUpdateFileTask task = task;
        internal WebRequest request = Request(task);
        internal bool isStart;
        internal bool isDone;
        /// <summary>
        /// Set only when the tries have run out, so a failure that is being retried shows neither
        /// in IsError nor in the error texts.
        /// </summary>
        internal bool isError;
        internal int tryCount;

        internal bool isRunning => isStart && !isDone;
        internal bool hasFailed => isStart && isError && request.isError;
    }

    protected override void OnCreate() => enabled = false;
    protected override void OnDestroy() => Free();

    public void Init(int concurrency)
    {
        this.concurrency = concurrency;
        enabled = true;
        tasks.Clear();
    }

    public void AddTask(KestURUpdateFileTask task) => tasks.Add(new Download(task));

    public bool IsDone() => tasks.TrueForAll(download => download.isDone);
    public bool IsError() => tasks.Exists(download => download.isError);
    /// <summary>
    /// Counts only the current request of each file, so the sum can fall when a retry replaces one
    /// that had already received bytes.
    /// </summary>
    public long DownloadedSize() => tasks.Sum(download => download.request.downloadedBytes);
    public string GetErrorMsg() => Errors(download => $"[{download.task.url}]({download.request.status}):{download.request.error}");
    public string GetError() => Errors(download => $"({download.request.status}){download.request.error}");
    public string GetErrorFile() => Errors(download => download.task.fileName);

    public void Clear()
    {
        var running = tasks.FindAll(download => download.isRunning).ConvertAll(download => download.request);
        // All are aborted before the wait begins, so they wind down side by side; after five
        // seconds the list is emptied even if one is not done.
        running.ForEach(request => request.Dispose());
        // An aborted request deletes its file from its own thread; that must be over before the next run writes there.
        SpinWait.SpinUntil(() => running.TrueForAll(request => request.isDone), TimeSpan.FromSeconds(5));
        tasks.Clear();
    }

    public void Free()
    {
        Clear();
        enabled = false;
    }

    protected override void OnStep()
    {
        var running = 0;
        for (var i = tasks.Count - 1; i >= 0; i--)
        {
            var download = tasks[i];
            // Settling comes before counting: a finished file frees its slot in this same step,
            // while a retried one still counts as running and keeps it.
            if (download.isRunning && download.request.isDone) Settle(download);
            if (download.isRunning) running++;
        }
        foreach (var download in tasks)
        {
            if (download.isStart) continue;
            if (running >= concurrency) return;
            KestLog.Debug2($"Download Start: {download.task.url}");
            download.isStart = true;
            download.request.Send();
            running++;
        }
    }

    private static void Settle(Download download)
    {
        if (!download.request.isError)
        {
            KestLog.Debug2($"Download Complete: {download.task.url}");
            download.isDone = true;
            download.task.state = KestURUpdateFileTask.State_Downloaded;
        }
        else if (download.tryCount > MaxFailCount)
        {
            KestLog.Error($"Download Fail: {download.task.url} :: {download.request.error}, give up!");
            download.isDone = download.isError = true;
            download.task.state = KestURUpdateFileTask.State_Error;
        }
        else
        {
            KestLog.Warning($"Download Fail: {download.task.url} :: {download.request.error}, and try again!");
            download.tryCount++;
            download.request = Request(download.task).Send();
        }
    }

    private static WebRequest Request(KestURUpdateFileTask task) =>
        new(task.url) { download = new FileDownload(task.savePath), certificateCheck = URCertificateHandler.instance };

    /// <summary>
    /// The three error queries share this filter and order, so their entries correspond; without a
    /// failed file the result is empty.
    /// </summary>
    private string Errors(Func<Download, string> describe) =>
        string.Join('\n', tasks.Where(download => download.hasFailed).Select(describe));
}
