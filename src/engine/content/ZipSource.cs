using System.IO.Compression;
using System.IO.Hashing;

namespace Orrery;

/// <summary>The files of a zip archive.</summary>
public sealed class ZipSource : IContentSource
{
    private readonly string path;
    private readonly ZipArchive archive;
    private readonly Lock reading = new();

    /// <summary>Opens an archive; throws <see cref="InvalidDataException"/> when the file is none.</summary>
    public ZipSource(string path)
    {
        this.path = path;
        archive = ZipFile.OpenRead(path);
        files = [.. archive.Entries.Select(entry => entry.FullName).Where(name => !name.EndsWith('/')).Order(StringComparer.Ordinal)];
    }

    public IEnumerable<string> files { get; }

    public byte[] Read(string file)
    {
        lock (reading)
        {
            var entry = archive.GetEntry(file) ?? throw new FileNotFoundException($"No \"{file}\" in the archive", file);
            var bytes = new byte[entry.Length];
            using var stream = entry.Open();
            stream.ReadExactly(bytes);
            return Crc32.HashToUInt32(bytes) == entry.Crc32 ? bytes : throw new InvalidDataException($"\"{file}\" is damaged in {path}");
        }
    }

    /// <summary>Writes a copy that is larger and quicker to read, as nothing in it is compressed.</summary>
    public void SaveUncompressed(string copyPath)
    {
        using var copy = new ZipArchive(File.Create(copyPath), ZipArchiveMode.Create);
        foreach (var file in files)
        {
            using var stream = copy.CreateEntry(file, CompressionLevel.NoCompression).Open();
            stream.Write(Read(file));
        }
    }

    public void Dispose()
    {
        lock (reading) archive.Dispose();
    }
}
