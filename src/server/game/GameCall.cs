namespace Server;

/// <summary>An event of a logged-in player. Its handler changes the role, and adds to the answer what the game is to know.</summary>
public sealed record GameCall(string name, Json body, Role role)
{
    public Json answer { get; } = [];

    /// <summary>Answers with those of these fields that the role's document has.</summary>
    public void Tell(params string[] fields)
    {
        foreach (var field in fields)
            if (role.data[field] is { } value) answer.Add(field, value);
    }
}
