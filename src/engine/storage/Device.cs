namespace Orrery;

/// <summary>What the game knows about the machine that it runs on.</summary>
public static class Device
{
    /// <summary>A random text that stays the same on this machine.</summary>
    public static string id => "";

    public static string model => "";
    public static string name => "";

    /// <summary>The language that the system is set to.</summary>
    public static Language language => Language.Unknown;

    public static string clipboard { get; set; } = "";

    /// <summary>Opens a web address in the system's browser.</summary>
    public static void OpenUrl(string url) { }
}
