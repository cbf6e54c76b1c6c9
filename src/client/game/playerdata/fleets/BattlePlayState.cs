namespace Game;

/// <summary>How far the last battle of a fleet has come.</summary>
public static class BattlePlayState
{
    /// <summary>There was none, or the player has seen how it ended.</summary>
    public const int None = 0;

    public const int Started = 1;
    public const int Won = 2;
    public const int Lost = 3;
}
