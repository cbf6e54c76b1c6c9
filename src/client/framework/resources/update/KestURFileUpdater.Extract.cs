namespace Game;

/// <content>Copies the files that came with the game into its data folder.</content>
public sealed partial class KestURFileUpdater
{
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
}
