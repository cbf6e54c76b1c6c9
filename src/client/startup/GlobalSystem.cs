namespace Game;

/// <summary>What the entry server sets for all clients.</summary>
public static class GlobalSystem
{
    /// <summary>Whether to look at the end of each reply with the player's data for the server's last mark.</summary>
    public static bool dataPullSentinelCheck { get; set; }

    static GlobalSystem() => Engine.OnReset(() => dataPullSentinelCheck = false);
}
