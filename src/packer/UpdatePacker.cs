using System.Globalization;
using System.IO.Compression;
using System.Text;

namespace Packer;

/// <summary>Makes the bundles that can be updated, with their signatures and the index that names them.</summary>
internal sealed class UpdatePacker(IContentSource source, string target, DateTime time)
{
    private const string listName = "bundles.txt";
    private const string timeFormat = "yyyyMMddHHmmss";

    /// <summary>The time of content that games can't take, so that they fetch what their server has.</summary>
    private const string beforeAll = "1";

    // Archives count from here; with the same time in all of them, the same content gives the same bytes.
    private static readonly DateTimeOffset entryTime = new(2000, 1, 1, 0, 0, 0, TimeSpan.Zero);

    private readonly string indexPath = Path.Combine(target, KestURConfig.updatableResourceIndexFileName);
    private readonly KestSecurityRSA signer = new(signingKey, null);
    private string now = "";

    private static string signingKey => DeploymentKeys.SigningKeyIn(DeploymentKeys.folder);

    internal void Run()
    {
        Directory.CreateDirectory(target);
        // Whoever was given the keys of another's server has no private one that belongs to them.
        now = DeploymentKeys.current.Accept(signingKey) ? TimeAfterLast().ToString(timeFormat, CultureInfo.InvariantCulture) : beforeAll;
        var old = ReadOldIndex();
        string[] names = [.. BundleNames()];
        var files = source.files.ToLookup(file => BundleOf(file, names));
        IndexEntry[] entries = [.. names.Select(name => Pack(name, files[name], old.GetValueOrDefault(name)))];
        File.WriteAllText(indexPath, $"{IndexEntry.TimeLine(now)}\n{string.Join('\n', entries.Select(entry => entry.ToString()))}\n");
        var wanted = entries.Select(entry => Path.Combine(target, entry.remoteName)).Append(indexPath).ToHashSet();
        foreach (var file in Directory.EnumerateFiles(target, "*", SearchOption.AllDirectories)
            .Where(file => !wanted.Contains(file)).ToArray())
            File.Delete(file);
    }

    /// <summary>Games take only what is newer than theirs, so the time never goes back, even if the clock was ahead once.</summary>
    private DateTime TimeAfterLast()
    {
        var last = File.Exists(indexPath) ? IndexEntry.TimeIn(indexPath) : "";
        var isKnown = DateTime.TryParseExact(last, timeFormat, CultureInfo.InvariantCulture, DateTimeStyles.None, out var lastTime);
        return isKnown && lastTime >= time ? lastTime.AddSeconds(1) : time;
    }

    private Dictionary<string, IndexEntry> ReadOldIndex() =>
        File.Exists(indexPath) ? IndexEntry.ReadAll(File.ReadLines(indexPath)).ToDictionary(entry => entry.name) : [];

    /// <summary>The lines of the list; a "*" stands for the rest of each folder's path that begins like the line.</summary>
    private IEnumerable<string> BundleNames()
    {
        if (!source.files.Contains(listName)) return [];
        var folders = source.files.Select(FolderOf).Distinct().ToArray();
        return TextAsset.Decode(source.Read(listName))
            .Split('\n', StringSplitOptions.TrimEntries | StringSplitOptions.RemoveEmptyEntries)
            .Where(line => line[0] != '#')
            .SelectMany(line => line.Split('*') is [var begin, var kind]
                ? folders.Where(folder => folder.StartsWith(begin, StringComparison.Ordinal)).Select(folder => folder + kind)
                : [line]);
    }

    /// <summary>The folder of a file as it is written in the names of bundles.</summary>
    private static string FolderOf(string file) => file[..Math.Max(0, file.LastIndexOf('/'))].ToLowerInvariant();

    /// <summary>Where several bundles stand for folders above a file, the nearest takes it.</summary>
    private static string? BundleOf(string file, string[] names) =>
        names.Where(name => $"{FolderOf(file)}/".StartsWith($"{Path.ChangeExtension(name, null)}/", StringComparison.Ordinal))
            .MaxBy(name => name.Length);

    private IndexEntry Pack(string name, IEnumerable<string> files, IndexEntry? old)
    {
        var path = Path.Combine(target, name);
        Directory.CreateDirectory(Path.GetDirectoryName(path)!);
        WriteBundle(path, files, Path.ChangeExtension(name, null).Length + 1);
        var hash = KestSecurity.MD5File(path, upperOrLower: false);
        var entry = new IndexEntry(name, now, enableUpdate: true, disableTextEnc: true, hash, signer.SignFile(path), 0, null);
        if (old is not null && old.hash == hash && old.sign == entry.sign
            && new FileInfo(Path.Combine(target, old.remoteName)) is { Exists: true } packed && packed.Length == old.size)
        {
            File.Delete(path);
            return old;
        }
        var remotePath = Path.Combine(target, entry.remoteName);
        if (entry.isGZ) GZipTool.Compress(path, remotePath);
        else File.Copy(path, remotePath, overwrite: true);
        File.Delete(path);
        return entry with { size = new FileInfo(remotePath).Length };
    }

    private void WriteBundle(string path, IEnumerable<string> files, int skip)
    {
        using var archive = new ZipArchive(File.Create(path), ZipArchiveMode.Create);
        foreach (var file in files)
        {
            var entry = archive.CreateEntry(file[skip..], CompressionLevel.NoCompression);
            entry.LastWriteTime = entryTime;
            using var stream = entry.Open();
            stream.Write(source.Read(file));
        }
    }
}
