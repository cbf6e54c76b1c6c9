namespace Server;

/// <summary>The names that the server gives to new roles, rivals and their ships, and what it takes as a name from players.</summary>
public static class Names
{
    /// <summary>The game has stricter rules of its own; this one only keeps other programs from filling the screens.</summary>
    private const int longest = 32;

    private static readonly Json translations = Json.Parse(BuiltIn.Text("Names.json"));

    /// <summary>Stays English where the language has no word for it.</summary>
    public static string In(string language, string englishName) => translations[language]?[englishName]?.text ?? englishName;

    /// <summary>Whether other players can be shown this name. With a tag in it, its letters could be as large as their window.</summary>
    public static bool IsPresentable(string name) => name.Length <= longest && !name.Any(letter => letter == '<' || char.IsControl(letter));
}
