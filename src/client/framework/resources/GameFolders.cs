namespace Game;

/// <summary>Where the game finds what comes with it, and where it keeps what it has to remember.</summary>
public static class GameFolders
{
    private const string lockFile = "game.lock";

    /// <summary>What an IOException carries when another process holds the lock: on Linux, on macOS, on Windows.</summary>
    private static readonly int[] heldCodes = [11, 35, unchecked((int)0x80070020)];

    private static FileStream? held;

    static GameFolders() => Engine.OnReset(() => held?.Dispose());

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
            Directory.CreateDirectory(Storage.dataFolder);
            held = File.Open(Path.Combine(Storage.dataFolder, lockFile), FileMode.OpenOrCreate, FileAccess.Write, FileShare.None);
            return true;
        }
        catch (IOException error) when (heldCodes.Contains(error.HResult))
        {
            return false;
        }
    }
}
