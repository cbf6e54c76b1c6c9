namespace Orrery;

/// <summary>The folders of the game, and writes that lose nothing when they are cut off.</summary>
public static class Storage
{
    /// <summary>Where the game keeps what it has to remember; tests set a fresh one.</summary>
    public static string dataFolder { get; set; } = "";

    /// <summary>The read-only folder that comes with the game.</summary>
    public static string packagedFolder { get; set; } = "";

    /// <summary>Replaces a file in one step; missing folders are made. A path that isn't absolute begins in the data folder.</summary>
    public static void Write(string path, ReadOnlySpan<byte> content) { }

    public static void Write(string path, string text) { }
}
