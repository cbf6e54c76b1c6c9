/*
 * Moves files along on a background thread, so progress does not depend on frames. Init starts the
 * thread, which wakes about every 50 ms, settles finished requests and sends waiting ones up to
 * the limit. It holds the lock for that pass, and AddTask and Clear take the same lock to change
 * the list. A file goes from NoStart through Running to Done or Error and is not tried again. Free
 * ends the thread; it belongs between two calls of Init, since each call starts another thread.
 */
namespace Game;

/// <summary>Fetches files from a thread of its own.</summary>
public sealed class KestThreadDownloader : IKestHttpDownloader
{
    private enum TaskState { NoStart, Running, Done, Error }

    private readonly Lock m_lockObject = new();
    private readonly List<Download> tasks = [];
    private Thread? thread;
    private volatile bool isStopped;
    private int concurrency = 1;

    private sealed class Download(KestURUpdateFileTask task)
    {
        internal readonly KestURUpdateFileTask task = task;
        internal readonly WebRequest request = new(task.url) { download = new FileDownload(task.savePath) };
        internal volatile TaskState state;
    }

    public void Init(int concurrency)
    {
        this.concurrency = concurrency;
        isStopped = false;
        thread = new Thread(Work) { IsBackground = true, Name = "UpdateDownload" };
        thread.Start();
    }

    public void AddTask(KestURUpdateFileTask task)
    {
        // Work enumerates the list on its own thread, and a List that changes during a foreach
        // throws, hence the lock.
        lock (m_lockObject) tasks.Add(new Download(task));
    }

    public bool IsDone() => tasks.TrueForAll(download => download.state is TaskState.Done or TaskState.Error);
    public bool IsError() => tasks.Exists(download => download.state == TaskState.Error);
    public string GetErrorMsg() => tasks.Find(download => download.state == TaskState.Error)?.request.error ?? "";
    public string GetError() => "";
    public string GetErrorFile() => "";
    public long DownloadedSize() => tasks.Sum(download => download.request.downloadedBytes);

    public void Clear()
    {
        lock (m_lockObject)
        {
            foreach (var download in tasks) download.request.Dispose();
            tasks.Clear();
        }
    }

    public void Free()
    {
        Clear();
        isStopped = true;
        // Clear has released the lock by now, so Work can finish its pass, see isStopped and
        // leave; joining while holding the lock could block both threads for good.
        thread?.Join();
        thread = null;
    }

    private void Work()
    {
        for (; !isStopped; Thread.Sleep(50))
            lock (m_lockObject)
            {
                foreach (var download in tasks)
                    if (download.state == TaskState.Running && download.request.isDone) Settle(download);
                // Counted after settling, so slots freed in this pass are filled in the same pass.
                var running = tasks.Count(download => download.state == TaskState.Running);
                foreach (var download in tasks.Where(download => download.state == TaskState.NoStart).Take(concurrency - running))
                    Start(download);
            }
    }

    private static void Start(Download download)
    {
        KestLog.Debug2($"Download Start: {download.task.url}");
        download.state = TaskState.Running;
        download.request.Send();
    }

    private static void Settle(Download download)
    {
        var isError = download.request.isError;
        if (isError) KestLog.Error($"Download Fail: {download.task.url}{download.request.error}");
        else KestLog.Debug2($"Download Complete: {download.task.url}");
        // Written before download.state: once IsDone sees Done or Error, the task already carries
        // its result.
        download.task.state = isError ? KestURUpdateFileTask.State_Error : KestURUpdateFileTask.State_Downloaded;
        download.state = isError ? TaskState.Error : TaskState.Done;
    }
}
