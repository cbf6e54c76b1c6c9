namespace Orrery;

/// <summary>The screen that the game sees: always of the same size, fitted into whatever window there is.</summary>
public static class Screen
{
    public const int width = 1080;
    public const int height = 1920;

    static Screen() => Engine.OnReset(() => surroundings = null);

    public static Vector2 size => new(width, height);

    /// <summary>The part that nothing of the device covers.</summary>
    public static Rect safeArea => new(0, 0, width, height);

    /// <summary>Fills what the screen leaves free of a window of another shape, which is black without it.</summary>
    public static Texture? surroundings { get; set; }

    /// <summary>Pixels of the window for one pixel of the screen.</summary>
    public static float scale => place.width / width;

    /// <summary>Where the screen lies in the window, in its pixels from the lower left corner.</summary>
    internal static Rect place { get; private set; } = new(0, 0, width, height);

    /// <summary>In its pixels.</summary>
    internal static Vector2 windowSize { get; private set; } = size;

    /// <summary>Fits the screen into a window.</summary>
    internal static void Fit(int windowWidth, int windowHeight)
    {
        windowSize = new Vector2(windowWidth, windowHeight);
        var scale = MathF.Min((float)windowWidth / width, (float)windowHeight / height);
        float fittedWidth = MathF.Max(1, MathF.Round(width * scale)), fittedHeight = MathF.Max(1, MathF.Round(height * scale));
        place = new Rect(MathF.Floor((windowWidth - fittedWidth) / 2), MathF.Floor((windowHeight - fittedHeight) / 2), fittedWidth,
            fittedHeight);
    }
}
