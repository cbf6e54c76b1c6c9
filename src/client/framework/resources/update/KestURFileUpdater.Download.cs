namespace Game;

/// <content>Fetches files from the update server.</content>
public sealed partial class KestURFileUpdater
{
    private IEnumerable<Wait> ConfirmAndDownload()
    {
        var size = missing.Sum(task => task.size);
        LogMissing();
        if (_downloadConfirmCallback is not null) yield return Wait.For(StartRoutine(_downloadConfirmCallback(size, this)));
        if (!_downloadConfireResult)
        {
            wait.messageImp = "Download cancel";
            yield break;
        }
        foreach (var step in Download(size)) yield return step;
    }

    private IEnumerable<Wait> Download(long size)
    {
        wait.state = KestURFileUpdateWait.State.Download;
        wait.totalSize = size;
        downloader.Init(_downloadConcurrency);
        missing.ForEach(downloader.AddTask);

        var rejected = new List<string>();
        while (!downloader.IsDone() || missing.Exists(task => task.state == KestURUpdateFileTask.State_Downloaded))
        {
            wait.currentSize = downloader.DownloadedSize();
            // One file a pass, so that the screen goes on moving.
            if (missing.Find(task => task.state == KestURUpdateFileTask.State_Downloaded) is { } task)
            {
                if (!TakeIn(task.entry, task.savePath)) rejected.Add(task.fileName);
                task.state = KestURUpdateFileTask.State_Processed;
            }
            yield return Wait.frame;
        }
        if (downloader.IsError() || rejected.Count > 0) throw DownloadFailed(rejected);
        downloader.Free();
        wait.messageImp = "Download Complete";
        yield return Wait.RealSeconds(0.05f);
    }

    private UpdateFailure DownloadFailed(List<string> rejected)
    {
        string Join(string told, Func<string, string> describe) => string.Join('\n', rejected.Select(describe).Prepend(told)).Trim();
        return new UpdateFailure(
            KestURFileUpdateWait.ErrorType_Download,
            $"Download Fail: {Join(downloader.GetErrorMsg(), file => $"[{file}]: damaged or not signed")}",
            Join(downloader.GetErrorFile(), file => file),
            Join(downloader.GetError(), _ => "damaged or not signed"));
    }

    private void LogMissing()
    {
        var lines = missing.Select(task => $"{SizeText(task.size)}: {task.fileName}\n");
        var text = $"Download File: url = {dataBase}\n{string.Concat(lines)}";
        if (_useTestIndex) KestLog.Warning(text);
        else KestLog.Info(text);
    }

    private static string SizeText(long size) => size switch
    {
        > 1024 * 1024 => $"{size / 1048576f:0.00}MB",
        > 1024 => $"{size / 1024f:0.00}KB",
        _ => $"{size}B",
    };

    /// <summary>Deletes every file that the index doesn't name.</summary>
    private IEnumerable<Wait> Collate(IndexEntry[] entries)
    {
        wait.state = KestURFileUpdateWait.State.Collate;
        wait.total = 2;
        wait.messageImp = "Clear unused files";
        yield return Wait.frame;
        var used = entries.Select(entry => entry.name).Append(KestURConfig.updatableResourceIndexFileName).ToHashSet();
        wait.current = 1;
        yield return Wait.frame;
        string[] unused =
            [.. Directory.EnumerateFiles(folder, "*", SearchOption.AllDirectories).Where(file => !used.Contains(NameOf(file)))];
        wait.current = 2;
        yield return Wait.frame;
        wait.messageImp = "Delete unused files";
        foreach (var file in unused) File.Delete(file);
    }

    /// <summary>The listed name that a file belongs to, be it the file itself, its record or its list of assets.</summary>
    private static string NameOf(string file)
    {
        var name = Path.GetRelativePath(folder, file).Replace('\\', '/');
        var isSideFile = Path.GetExtension(name) is KestURConfig.assetBundleMD5FilePostfix or KestURConfig.assetBundleAssetsListFilePostfix;
        return isSideFile ? Path.ChangeExtension(name, null) : name;
    }
}
