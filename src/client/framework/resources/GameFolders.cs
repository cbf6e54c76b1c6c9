namespace Game;

/// <summary>Where the game finds what comes with it, and where it keeps what it has to remember.</summary>
public static class GameFolders
{
    private const string lockFile = "game.lock";
    private const string probeFile = "probe";

    /// <summary>A disk with less room would fail at one of the first saves.</summary>
    private const int probeBytes = 64 * 1024;

    /// <summary>What an IOException carries when another process holds the lock: on Linux, on macOS, on Windows.</summary>
    private static readonly int[] heldCodes = [11, 35, unchecked((int)0x80070020)];

    private static FileStream? held;

    static GameFolders() => Engine.OnReset(() =>
    {
        held?.Dispose();
        held = null;
    });

    public static void Use()
    {
        Storage.packagedFolder = Path.Combine(AppContext.BaseDirectory, "data");
        Storage.dataFolder = Storage.UserFolder("fleet");
        DeploymentKeys.Use(Storage.packagedFolder);
    }

    /// <summary>Keeps other games out of the data folder until this one ends, however it ends; false when another one is in it.</summary>
    public static bool Claim()
    {
        try
        {
            Lock();
            return true;
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            // A folder that can't be written is told of in the window.
            return !heldCodes.Contains(error.HResult);
        }
    }

    /// <summary>Throws, naming the file, when the data folder takes nothing.</summary>
    public static void CheckWritable()
    {
        if (held is null) Lock();
        CheckWritable(Storage.dataFolder);
    }

    /// <summary>The same for a folder within it.</summary>
    public static void CheckWritable(string folder)
    {
        var probe = Path.Combine(folder, probeFile);
        Storage.Write(probe, new byte[probeBytes]);
        File.Delete(probe);
    }

    private static void Lock()
    {
        Directory.CreateDirectory(Storage.dataFolder);
        held = File.Open(Path.Combine(Storage.dataFolder, lockFile), FileMode.OpenOrCreate, FileAccess.Write, FileShare.None);
    }
}
