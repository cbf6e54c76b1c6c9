namespace Game;

/// <summary>What scripts remember from one start-up to the next sign-in.</summary>
public static class GlobalMisc
{
    static GlobalMisc() => Engine.OnReset(() => registerTipsShown = false);

    /// <summary>A guest has been asked to register.</summary>
    public static bool registerTipsShown { get; set; }
}
