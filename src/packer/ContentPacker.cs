using System.IO.Compression;
using System.Text;

namespace Packer;

/// <summary>Turns the content folder into what the shipped game reads; does nothing when no file has changed since.</summary>
internal sealed class ContentPacker(string content, string target)
{
    private string stampPath => Path.Combine(target, "packed.txt");
    private static string keysPath => Path.Combine(DeploymentKeys.folder, DeploymentKeys.fileName);

    internal void Run()
    {
        var stamp = Stamp(new FolderSource(content));
        if (File.Exists(stampPath) && File.ReadAllText(stampPath) == stamp) return;
        Directory.CreateDirectory(target);
        File.Delete(stampPath);
        using var source = new GameContent(content);
        PackResources(source);
        File.Copy(keysPath, Path.Combine(target, DeploymentKeys.fileName), overwrite: true);
        new UpdatePacker(source, Path.Combine(target, "Android", KestURConfig.updatableResourceDirName), DateTime.UtcNow).Run();
        File.WriteAllText(stampPath, stamp);
    }

    /// <summary>All that tells whether a file, the packer itself or the keys have changed.</summary>
    private string Stamp(FolderSource source)
    {
        var lines = new StringBuilder($"{typeof(ContentPacker).Module.ModuleVersionId} {KestURConfig.rsaPublicKey}\n");
        lines.Append($"{File.GetLastWriteTimeUtc(keysPath).Ticks}\n");
        foreach (var file in source.files)
        {
            var info = new FileInfo(Path.Combine(content, file));
            lines.Append($"{file} {info.Length} {info.LastWriteTimeUtc.Ticks}\n");
        }
        return lines.ToString();
    }

    /// <summary>The built-in resources, stored as they are so that the game opens them fast.</summary>
    private void PackResources(GameContent source)
    {
        var path = Path.Combine(target, BuiltInResources.fileName);
        // A game that is running keeps the old file; it can't be written over.
        File.Delete(path);
        using var archive = new ZipArchive(File.Create(path), ZipArchiveMode.Create);
        foreach (var file in source.files)
        {
            using var entry = archive.CreateEntry(file, CompressionLevel.NoCompression).Open();
            entry.Write(source.Read(file));
        }
    }
}
