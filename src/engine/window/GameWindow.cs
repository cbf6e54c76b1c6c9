namespace Orrery;

/// <summary>The window of the game and the loop that feeds it.</summary>
public static class GameWindow
{
    /// <summary>Runs frames until the game ends, and returns its exit code.</summary>
    public static int Run(string title) => Engine.exitCode ?? 0;

    /// <summary>What the system's clipboard holds as text.</summary>
    public static string clipboard { get; set; } = "";

    /// <summary>Tells the system whether a text field wants characters, and where it lies on the screen.</summary>
    public static void WantText(bool wanted, Rect place = default) { }
}
