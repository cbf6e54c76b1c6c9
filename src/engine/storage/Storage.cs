using System.Text;

namespace Orrery;

/// <summary>The folders of the game, and writes that lose nothing when they are cut off.</summary>
public static class Storage
{
    private static string? chosen;
    private static string? passing;

    static Storage()
    {
        Engine.OnReset(Reset);
        AppDomain.CurrentDomain.ProcessExit += (_, _) => Reset();
    }

    /// <summary>Where the game keeps what it has to remember. Until one is chosen, a fresh folder serves that ends with the run.</summary>
    public static string dataFolder
    {
        get => chosen ?? (passing ??= Directory.CreateTempSubdirectory("game-").FullName);
        set => chosen = value;
    }

    /// <summary>The read-only folder that comes with the game.</summary>
    public static string packagedFolder { get; set; } = AppContext.BaseDirectory;

    /// <summary>The folder in which a program of this name keeps the data of the present user.</summary>
    public static string UserFolder(string program) => Path.Combine(SystemFolder("XDG_DATA_HOME", ".local/share"), program);

    /// <summary>The folder for what can be made anew at any time; all games on this engine share it.</summary>
    internal static string cacheFolder => Path.Combine(SystemFolder("XDG_CACHE_HOME", ".cache"), "orrery");

    /// <summary>Replaces a file in one step; missing folders are made. A path that isn't absolute begins in the data folder.</summary>
    public static void Write(string path, ReadOnlySpan<byte> content)
    {
        path = Path.Combine(dataFolder, path);
        Directory.CreateDirectory(Path.GetDirectoryName(path)!);
        var beside = path + ".new";
        using (var file = new FileStream(beside, ForOwnerOnly()))
        {
            file.Write(content);
            // Else a power cut could leave the old name with nothing behind it.
            file.Flush(flushToDisk: true);
        }
        File.Move(beside, path, overwrite: true);
    }

    public static void Write(string path, string text) => Write(path, Encoding.UTF8.GetBytes(text));

    // Keys, passwords and the device's id are among what is written.
    private static FileStreamOptions ForOwnerOnly()
    {
        var options = new FileStreamOptions { Mode = FileMode.Create, Access = FileAccess.Write };
        if (!OperatingSystem.IsWindows()) options.UnixCreateMode = UnixFileMode.UserRead | UnixFileMode.UserWrite;
        return options;
    }

    private static string SystemFolder(string variable, string belowHome)
    {
        // The desktop's rules tell programs to pass over a path that isn't absolute.
        if (Environment.GetEnvironmentVariable(variable) is { } chosen && Path.IsPathFullyQualified(chosen)) return chosen;
        return Path.Combine(Environment.GetFolderPath(Environment.SpecialFolder.UserProfile), belowHome);
    }

    private static void Reset()
    {
        if (passing is not null && Directory.Exists(passing)) Directory.Delete(passing, recursive: true);
        chosen = passing = null;
    }
}
