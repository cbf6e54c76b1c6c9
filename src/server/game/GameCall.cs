namespace Server;

/// <summary>An event of a logged-in player. Its handler changes the role, and adds to the answer what the game is to know.</summary>
public sealed record GameCall(Json body, Role role)
{
    public Json answer { get; } = [];
}
