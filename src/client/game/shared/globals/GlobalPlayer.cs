namespace Game;

/// <summary>The place for what has to be set for the player before a battle.</summary>
public static class GlobalPlayer
{
    /// <summary>Pages and scripts call it before each battle; at present there is nothing to set.</summary>
    public static void InitDefault() { }
}
