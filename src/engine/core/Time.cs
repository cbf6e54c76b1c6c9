namespace Orrery;

/// <summary>The clocks of the game, in seconds.</summary>
public static class Time
{
    /// <summary>The longest scaled step at time scale 1, so that a stall doesn't throw units through each other.</summary>
    private const float longestStep = 0.1f;

    private const float leastStall = 0.5f;

    /// <summary>The weight of the newest step in the running mean.</summary>
    private const float smoothing = 0.2f;

    private static float timeScale = 1;

    static Time() => Engine.OnReset(() =>
    {
        exactNow = exactUnscaledNow = 0;
        step = unscaledStep = smoothStep = 0;
        frame = 0;
        timeScale = 1;
    });

    /// <summary>Scaled time since the start.</summary>
    public static float now => (float)exactNow;

    /// <summary>Scaled time of this frame; 0 while the time scale is 0.</summary>
    public static float step { get; private set; }

    /// <summary>The running mean of <see cref="step"/>, which a single long frame disturbs little.</summary>
    public static float smoothStep { get; private set; }

    /// <summary>Real time from the start to the beginning of this frame.</summary>
    public static float unscaledNow => (float)exactUnscaledNow;
    public static float unscaledStep { get; private set; }

    /// <summary>Whether the frame has taken so long that what runs in real time should stand still in it, not jump.</summary>
    public static bool isStall => unscaledStep > leastStall;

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
        smoothStep = frame == 1 ? step : smoothStep + (step - smoothStep) * smoothing;
        exactUnscaledNow += seconds;
        exactNow += step;
    }
}
