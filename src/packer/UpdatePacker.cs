using System.Globalization;
using System.IO.Compression;
using System.Text;

namespace Packer;

/// <summary>Makes the bundles that can be updated, with their signatures and the index that names them.</summary>
internal sealed class UpdatePacker(IContentSource source, string target, DateTime time)
{
    private const string listName = "bundles.txt";

    // Archives count from here; with the same time in all of them, the same content gives the same bytes.
    private static readonly DateTimeOffset entryTime = new(2000, 1, 1, 0, 0, 0, TimeSpan.Zero);

    private readonly string indexPath = Path.Combine(target, KestURConfig.updatableResourceIndexFileName);
    private readonly KestSecurityRSA signer = new(KeySettings.ReadSigningKey(Storage.dataFolder), null);
    private readonly string now = time.ToString("yyyyMMddHHmmss", CultureInfo.InvariantCulture);

    internal void Run()
    {
        Directory.CreateDirectory(target);
        var old = ReadOldIndex();
        IndexEntry[] entries = [.. BundleNames().Select(name => Pack(name, old.GetValueOrDefault(name)))];
        File.WriteAllText(indexPath, $"!!{now}\n{string.Join('\n', entries.Select(entry => entry.ToString()))}\n");
        var wanted = entries.Select(entry => Path.Combine(target, entry.remoteName)).Append(indexPath).ToHashSet();
        foreach (var file in Directory.EnumerateFiles(target, "*", SearchOption.AllDirectories).Where(file => !wanted.Contains(file)).ToArray()) File.Delete(file);
    }

    private Dictionary<string, IndexEntry> ReadOldIndex() =>
        File.Exists(indexPath) ? IndexEntry.ReadAll(File.ReadLines(indexPath)).ToDictionary(entry => entry.name) : [];

    /// <summary>The lines of the list; a "*" stands for each folder at its place.</summary>
    private IEnumerable<string> BundleNames()
    {
        if (!source.files.Contains(listName)) return [];
        return Encoding.UTF8.GetString(source.Read(listName)).Split('\n', StringSplitOptions.TrimEntries | StringSplitOptions.RemoveEmptyEntries)
            .Where(line => line[0] != '#')
            .SelectMany(line => line.Contains("/*.") ? Folders(line[..line.IndexOf('*')]).Select(folder => line.Replace("*", folder)) : [line]);
    }

    private IEnumerable<string> Folders(string parent) => source.files
        .Where(file => file.StartsWith(parent, StringComparison.OrdinalIgnoreCase) && file.IndexOf('/', parent.Length) > 0)
        .Select(file => file[parent.Length..file.IndexOf('/', parent.Length)].ToLowerInvariant())
        .Distinct();

    private IndexEntry Pack(string name, IndexEntry? old)
    {
        var path = Path.Combine(target, name);
        Directory.CreateDirectory(Path.GetDirectoryName(path)!);
        WriteBundle(path, $"{Path.ChangeExtension(name, null)}/");
        var hash = KestSecurity.MD5File(path, upperOrLower: false);
        var entry = new IndexEntry(name, now, enableUpdate: true, disableTextEnc: true, hash, signer.SignFile(path), 0, null);
        var isOld = old is not null && old.hash == hash && old.sign == entry.sign && File.Exists(Path.Combine(target, old.remoteName));
        if (isOld)
        {
            File.Delete(path);
            return old!;
        }
        var remotePath = Path.Combine(target, entry.remoteName);
        if (entry.isGZ) GZipTool.Compress(path, remotePath);
        else File.Copy(path, remotePath, overwrite: true);
        File.Delete(path);
        return entry with { size = new FileInfo(remotePath).Length };
    }

    private void WriteBundle(string path, string folder)
    {
        using var archive = new ZipArchive(File.Create(path), ZipArchiveMode.Create);
        foreach (var file in source.files.Where(file => file.StartsWith(folder, StringComparison.OrdinalIgnoreCase)))
        {
            var entry = archive.CreateEntry(file[folder.Length..], CompressionLevel.NoCompression);
            entry.LastWriteTime = entryTime;
            using var stream = entry.Open();
            stream.Write(source.Read(file));
        }
    }
}
