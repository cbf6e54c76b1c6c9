namespace Game;

/// <summary>What all of the game needs to know about its run.</summary>
public static class KestGlobal
{
    static KestGlobal() => Engine.OnReset(() => pause = false);

    /// <summary>The game stands still; units, weapons and skills skip their work. Set it through <see cref="KestPauseManager"/>.</summary>
    public static bool pause { get; set; }
}
