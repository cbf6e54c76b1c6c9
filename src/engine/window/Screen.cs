namespace Orrery;

/// <summary>The screen that the game sees: always of the same size, fitted into whatever window there is.</summary>
public static class Screen
{
    public const int width = 1080;
    public const int height = 1920;
    public static Vector2 size => new(width, height);

    /// <summary>The part that nothing of the device covers.</summary>
    public static Rect safeArea => new(0, 0, width, height);

    /// <summary>Pixels of the window for one pixel of the screen.</summary>
    public static float scale { get; internal set; } = 1;
}
