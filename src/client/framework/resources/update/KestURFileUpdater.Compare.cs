namespace Game;

/// <content>Finds out which files have to be fetched.</content>
public sealed partial class KestURFileUpdater
{
    private readonly List<KestURUpdateFileTask> missing = [];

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
        _localUrdataTime = File.Exists(indexPath) ? urdataTime : "0";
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
}
