namespace Game;

/// <content>Fetches files from the update server or from what came with the game, and keeps them in their places.</content>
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

    /// <summary>
    /// Fills the folder anew with what came with the game. The index comes last, so that a run that breaks off begins again.
    /// </summary>
    private IEnumerable<Wait> Extract()
    {
        wait.state = KestURFileUpdateWait.State.Extract;
        wait.messageImp = $"Extract: {packagedIndexPath}";
        if (Directory.Exists(folder)) Directory.Delete(folder, recursive: true);
        Directory.CreateDirectory(folder);
        yield return Wait.frame;

        var lines = ReadPackagedIndex();
        wait.total = lines.Length - 1;
        foreach (var entry in ReadEntries(lines))
        {
            wait.current++;
            wait.messageImp = $"Extract {entry.remoteName}";
            var place = PlaceOf(entry.packedName);
            Copy($"{KestURConfig.urPackagedDataRuntimePath}/{entry.remoteName}", place);
            if (wait.current % kFileProcessCountPerFrame == 0) yield return Wait.frame;
            // A packaged file with a wrong signature is left out, and the comparison asks the server for it.
            TakeIn(entry, place);
        }
        Copy(packagedIndexPath, indexPath);
        wait.messageImp = "Extract Complete";
        yield return Wait.RealSeconds(0.1f);
    }

    private static string[] ReadPackagedIndex()
    {
        try
        {
            return File.ReadAllLines(packagedIndexPath);
        }
        catch (IOException error)
        {
            throw CannotCopy(packagedIndexPath, error);
        }
    }

    private static void Copy(string from, string to)
    {
        try
        {
            KestFile.WriteAllBytes(to, File.ReadAllBytes(from));
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            throw CannotCopy(from, error);
        }
    }

    private static UpdateFailure CannotCopy(string path, Exception error) =>
        new(KestURFileUpdateWait.ErrorType_File, $"ExtractResource fail: cannot copy {path}:{error.Message}") { isEnd = false };

    /// <summary>The entries of an index; a line that is none, or a name that leads out of the folder, ends the run.</summary>
    private static IndexEntry[] ReadEntries(string[] lines)
    {
        IndexEntry[] entries = [.. IndexEntry.ReadAll(lines)];
        var root = Path.GetFullPath(folder) + Path.DirectorySeparatorChar;
        foreach (var name in entries.Select(entry => entry.name))
            if (!Path.GetFullPath(name, root).StartsWith(root, StringComparison.Ordinal))
                throw new UpdateFailure(KestURFileUpdateWait.ErrorType_File, $"\"{name}\" lies outside of the updated resources", name);
        return entries;
    }

    /// <summary>The place of a listed file, in a folder that is there.</summary>
    private static string PlaceOf(string name)
    {
        var place = $"{folder}/{name}";
        Directory.CreateDirectory(Path.GetDirectoryName(place)!);
        return place;
    }

    private static string RecordOf(string place) => place + KestURConfig.assetBundleMD5FilePostfix;
    private static string AssetsOf(string place) => place + KestURConfig.assetBundleAssetsListFilePostfix;

    private static void Delete(string place)
    {
        File.Delete(place);
        File.Delete(RecordOf(place));
        File.Delete(AssetsOf(place));
    }

    /// <summary>Unpacks a file that has arrived and records it; false, and no file, when its signature is wrong.</summary>
    private bool TakeIn(IndexEntry entry, string packedPlace)
    {
        KestLog.Debug2($"ProcessFile:{packedPlace}");
        var place = PlaceOf(entry.name);
        if (entry.isGZ)
        {
            wait.messageImp = $"Decompress {entry.name}";
            if (!TryUnpack(packedPlace, place)) return false;
        }
        if (!Verifies(place, entry.sign))
        {
            KestLog.Error($"The signature of {entry.name} is wrong");
            Delete(place);
            return false;
        }
        if (KestURConfig.assetBundleFormatLZ4 && KestURConfig.assetBundleRecompressWhenUnpack) Recompress(entry.name, place);
        if (entry.extension == KestAssetBundleExt.dynamic) WriteAssetsList(entry.name, place);
        wait.messageImp = $"Save MD5 {entry.name}";
        KestFile.WriteAllText(RecordOf(place), $"{entry.hash}|{entry.sign}");
        return true;
    }

    private bool TryUnpack(string packedPlace, string place)
    {
        try
        {
            File.Delete(place);
            GZipTool.Decompress(packedPlace, place);
            return true;
        }
        catch (InvalidDataException error)
        {
            KestLog.Error($"{packedPlace} can't be unpacked: {error.Message}");
            File.Delete(place);
            return false;
        }
        finally
        {
            if (!_useTestIndex) File.Delete(packedPlace);
        }
    }

    /// <summary>The copy lasts only until the unused files are deleted.</summary>
    private void Recompress(string name, string place)
    {
        wait.messageImp = $"LZ4Recompres {name}";
        try
        {
            using var archive = new ZipSource(place);
            archive.SaveUncompressed(place + ".tmp");
        }
        catch (InvalidDataException)
        {
            KestLog.Debug2($"{name} is no archive and stays as it is");
        }
    }

    private void WriteAssetsList(string name, string place)
    {
        wait.messageImp = $"Load Bundle and create assetsList{name}";
        var bundle = Bundle.OpenFile(place)
            ?? throw new UpdateFailure(KestURFileUpdateWait.ErrorType_File, $"{name} can't be opened", name);
        KestFile.WriteAllLines(AssetsOf(place), [.. bundle.names]);
        bundle.Close(destroyLoaded: true);
    }

    private bool Verifies(string place, string sign)
    {
        try
        {
            return signs.VerifyFileSign(place, sign);
        }
        catch (FormatException)
        {
            return false;
        }
    }
}
