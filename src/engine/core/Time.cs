namespace Orrery;

/// <summary>The clocks of the game, in seconds.</summary>
public static class Time
{
    /// <summary>The longest scaled step at time scale 1, so that a stall doesn't throw units through each other.</summary>
    private const float longestStep = 0.1f;

    private static float timeScale = 1;

    static Time() => Engine.OnReset(() =>
    {
        exactNow = exactUnscaledNow = 0;
        step = unscaledStep = 0;
        frame = 0;
        timeScale = 1;
    });

    /// <summary>Scaled time since the start.</summary>
    public static float now => (float)exactNow;

    /// <summary>Scaled time of this frame; 0 while the time scale is 0.</summary>
    public static float step { get; private set; }

    public static float unscaledNow => (float)exactUnscaledNow;
    public static float unscaledStep { get; private set; }
    public static int frame { get; private set; }

    internal static double exactNow { get; private set; }
    internal static double exactUnscaledNow { get; private set; }

    public static float scale
    {
        get => timeScale;
        set => timeScale = Math.Max(0, value);
    }

    internal static void Advance(float seconds)
    {
        frame++;
        unscaledStep = seconds;
        step = Math.Min(seconds, longestStep) * timeScale;
        exactUnscaledNow += seconds;
        exactNow += step;
    }
}
