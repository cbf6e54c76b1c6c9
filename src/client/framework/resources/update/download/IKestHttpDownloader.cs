namespace Game;

/// <summary>Fetches the files of an update; the updater asks once a frame how far it is.</summary>
public interface IKestHttpDownloader
{
    /// <summary>Begins a round in which so many files are fetched at the same time.</summary>
    void Init(int concurrency);

    void Free();
    void Clear();
    void AddTask(KestURUpdateFileTask task);

    /// <summary>Every file has arrived or was given up.</summary>
    bool IsDone();

    bool IsError();
    string GetErrorMsg();
    string GetError();
    string GetErrorFile();

    /// <summary>Bytes received so far.</summary>
    long DownloadedSize();
}
