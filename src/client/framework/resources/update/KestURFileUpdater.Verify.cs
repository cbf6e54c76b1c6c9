namespace Game;

/// <content>Checks the files on the device.</content>
public sealed partial class KestURFileUpdater
{
    private bool _localVerifyFail;

    /// <summary>Checks all files against the folder's own index, when the server has nothing newer.</summary>
    private IEnumerable<Wait> VerifyLocalFiles()
    {
        _localVerifyFail = false;
        var lines = File.ReadAllLines(indexPath);
        wait.total = lines.Length - 1;
        wait.current = 0;
        wait.messageImp = "NoUpdate-VerifyLocalFile Start...";
        foreach (var entry in OwnEntries(lines))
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
    private IndexEntry[] OwnEntries(string[] lines)
    {
        try
        {
            return ReadEntries(lines);
        }
        catch (Exception error) when (error is FormatException or OverflowException or ArgumentException or UpdateFailure)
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
        if (File.ReadAllText(RecordOf(place)).Split('|') is not [var hash, var sign, ..]) return "inv:md5";
        if (hash != entry.hash) return "idx:hash";
        if (sign != entry.sign) return "idx:sign";
        return Verifies(place, sign) ? null : "vfy:sign";
    }
}
