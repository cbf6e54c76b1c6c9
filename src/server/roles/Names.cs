namespace Server;

/// <summary>The names that the server gives to new roles, rivals and their ships, in the languages of "Names.json".</summary>
public static class Names
{
    private static readonly Json translations = Json.Parse(BuiltIn.Text("Names.json"));

    /// <summary>Stays English where the language has no word for it.</summary>
    public static string In(string language, string englishName) => translations[language]?[englishName]?.text ?? englishName;
}
