/*
 * Drives the updater's downloads one frame at a time. AddTask opens the temporary file and
 * prepares the request at once, OnStep later sends as many requests as the limit allows, and the
 * handler writes the bytes to disk. The queries read results from the requests themselves, while
 * OnStep copies them to each task's state. A failed file is not tried again. Clear and Free drop
 * the whole list, finished or not.
 */
namespace Game;

/// <summary>Fetches files through a temporary file beside each place.</summary>
public sealed class KestEngineChunkedDownloader : Component, IKestHttpDownloader
{
    private readonly List<Download> tasks = [];
    private int concurrency = 1;

    private sealed class Download
    {
        internal readonly KestURUpdateFileTask task;
        internal readonly KestEngineChunkedDownloadHandler handler;
        internal readonly WebRequest request;
        internal bool isStart;

        internal Download(KestURUpdateFileTask task)
        {
            this.task = task;
            handler = new KestEngineChunkedDownloadHandler(task.savePath, continueOnTempFile: false);
            request = new WebRequest(task.url) { download = handler };
            request.SetHeader("Range", $"bytes={handler.downloadedSize}-");
        }
    }

    public void Init(int concurrency) => this.concurrency = concurrency;
    public void AddTask(KestURUpdateFileTask task) => tasks.Add(new Download(task));
    /// <summary>
    /// An empty list counts as done; a file still waiting for its turn keeps this false.
    /// </summary>
    public bool IsDone() => tasks.TrueForAll(download => download.isStart && download.request.isDone);
    public bool IsError() => tasks.Exists(download => download.isStart && download.request.isError);
    public string GetErrorMsg() => tasks.Find(download => download.isStart && download.request.isError)?.request.error ?? "";
    public string GetError() => "";
    public string GetErrorFile() => "";
    public long DownloadedSize() => tasks.Sum(download => download.handler.downloadedSize);

    public void Clear()
    {
        foreach (var download in tasks.Where(download => !download.request.isDone))
        {
            download.request.Dispose();
            // The handler opened its file when the task was added, so where no request was ever
            // sent, the file is closed here.
            if (!download.isStart) download.handler.DoDispose();
        }
        tasks.Clear();
    }

    public void Free() => Clear();

    protected override void OnDestroy() => Clear();

    protected override void OnStep()
    {
        foreach (var download in tasks) download.handler.RaiseEvents();
        // Only a task still in State_NoStart gets its result here, so a later State_Processed is
        // not overwritten on the next frame.
        foreach (var download in tasks)
            if (download.request.isDone && download.task.state == KestURUpdateFileTask.State_NoStart)
                download.task.state = download.request.isError ? KestURUpdateFileTask.State_Error : KestURUpdateFileTask.State_Downloaded;
        var running = tasks.Count(download => download.isStart && !download.request.isDone);
        // With a limit of 4 and 3 running, one waiting file starts; Take yields nothing for zero
        // or less.
        foreach (var download in tasks.Where(download => !download.isStart).Take(concurrency - running).ToArray())
        {
            KestLog.Debug2($"Download Start: {download.task.url}");
            download.isStart = true;
            download.request.Send();
        }
    }
}
