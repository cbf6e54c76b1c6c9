using System.Text;

namespace Orrery;

/// <summary>The folders of the game, and writes that lose nothing when they are cut off.</summary>
public static class Storage
{
    /// <summary>Where the game keeps what it has to remember; tests set a fresh one.</summary>
    public static string dataFolder { get; set; } = "";

    /// <summary>The read-only folder that comes with the game.</summary>
    public static string packagedFolder { get; set; } = "";

    /// <summary>Replaces a file in one step; missing folders are made. A path that isn't absolute begins in the data folder.</summary>
    public static void Write(string path, ReadOnlySpan<byte> content)
    {
        var target = Path.Combine(dataFolder, path);
        Directory.CreateDirectory(Path.GetDirectoryName(target)!);
        var fresh = target + ".new";
        using (var file = File.Create(fresh))
        {
            file.Write(content);
            file.Flush(flushToDisk: true);
        }
        File.Move(fresh, target, overwrite: true);
    }

    public static void Write(string path, string text) => Write(path, Encoding.UTF8.GetBytes(text));
}
