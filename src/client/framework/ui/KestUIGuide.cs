namespace Game;

/// <summary>The guide that leads a new player; for now only what others need to know of it.</summary>
public static class KestUIGuide
{
    static KestUIGuide() => Engine.OnReset(() => holdsPopups = false);

    /// <summary>A step of the guide is shown during which taps don't close pop-ups.</summary>
    public static bool holdsPopups { get; set; }
}
