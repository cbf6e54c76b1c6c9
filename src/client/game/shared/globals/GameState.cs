namespace Game;

/// <summary>The names of the states that the game can be in.</summary>
public static class GameState
{
    public const string Battle = nameof(Battle);
    public const string Lobby = nameof(Lobby);
    public const string Loading = nameof(Loading);
}
