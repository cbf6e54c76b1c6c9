using System.Collections.Concurrent;

namespace Game;

/// <summary>Writes a body to a file beside its place, where a later request can go on, and moves it there when it is whole.</summary>
public sealed class KestEngineChunkedDownloadHandler : WebDownload
{
    private readonly FileStream file;

    /// <summary>The body comes in on the request's thread; its events wait here for the main thread.</summary>
    private readonly ConcurrentQueue<Action> pendingEvents = [];

    private event Action<long>? eventTotalLength;
    private event Action<float>? eventProgress;
    private event Action<string>? eventComplete;

    public KestEngineChunkedDownloadHandler(string filePath, bool continueOnTempFile)
    {
        saveFilePath = filePath.Replace('\\', '/');
        tempFilePath = $"{saveFilePath}.temp";
        file = new FileStream(tempFilePath, continueOnTempFile ? FileMode.Append : FileMode.Create, FileAccess.Write);
        downloadedSize = file.Length;
    }

    public string saveFilePath { get; }
    public string tempFilePath { get; }
    public long downloadedSize { get; private set; }
    public long contentLength { get; private set; }

    public void AddReceiveTotalLengthCallback(Action<long>? callback) => eventTotalLength += callback;
    public void AddProgressCallback(Action<float>? callback) => eventProgress += callback;
    public void AddCompleteCallback(Action<string>? callback) => eventComplete += callback;

    public void DoDispose() => file.Dispose();

    /// <summary>Tells the callbacks what has happened since the last call; whoever drives the download calls it once a frame.</summary>
    public void RaiseEvents()
    {
        while (pendingEvents.TryDequeue(out var raise)) raise();
    }

    protected override void Begin(long? length)
    {
        contentLength = downloadedSize + (length ?? 0);
        pendingEvents.Enqueue(() => eventTotalLength?.Invoke(contentLength));
        EngineLog.Info($"收到头部信息==>>数据总长度{length}");
    }

    protected override bool Take(ReadOnlySpan<byte> part)
    {
        if (part.IsEmpty) return false;
        file.Write(part);
        downloadedSize += part.Length;
        var progress = (float)downloadedSize / contentLength;
        pendingEvents.Enqueue(() => eventProgress?.Invoke(progress));
        EngineLog.Info($"ReceiveData,l={part.Length}");
        return true;
    }

    protected override void End()
    {
        DoDispose();
        File.Move(tempFilePath, saveFilePath, overwrite: true);
        pendingEvents.Enqueue(() => eventComplete?.Invoke(saveFilePath));
        EngineLog.Info("CompleteContent");
    }

    protected override void Abort() => DoDispose();
}
