namespace Game;

/// <summary>Where the game finds what comes with it, and where it keeps what it has to remember.</summary>
public static class GameFolders
{
    public static void Use()
    {
        Storage.packagedFolder = Path.Combine(AppContext.BaseDirectory, "data");
        Storage.dataFolder = Storage.UserFolder("fleet");
    }
}
