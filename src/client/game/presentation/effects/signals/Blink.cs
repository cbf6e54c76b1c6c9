namespace Game;

/// <summary>The rhythm of signal lamps.</summary>
internal static class Blink
{
    /// <summary>A lamp is lit for the last so many seconds of each period.</summary>
    private const float ON_TIME = 0.05f;

    internal static bool IsLit(float time, float period) => time % period > period - ON_TIME;
}
