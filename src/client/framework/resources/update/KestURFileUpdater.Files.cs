namespace Game;

/// <content>Where the files of an update lie, and how they are read and written.</content>
public sealed partial class KestURFileUpdater
{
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
