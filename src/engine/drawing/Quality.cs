namespace Orrery;

/// <summary>How much work the drawing may take.</summary>
public static class Quality
{
    static Quality() => Engine.OnReset(() => level = Level.Normal);

    /// <summary>At <see cref="Low"/> no camera lets its picture glow.</summary>
    public enum Level { Low, Normal }

    public static Level level { get; set; } = Level.Normal;
}
