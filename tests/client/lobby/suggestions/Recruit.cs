namespace ClientTests;

/// <summary>A new player who has found some parts.</summary>
internal static class Recruit
{
    internal const string isNew = "1", isLocked = "11";

    /// <summary>The first guns of his design, and its only module.</summary>
    internal const int firstGun = 3, secondGun = 4, reactor = 9;

    internal static CustomUnit design => Admiral.catalogue.GetCustomUnit(1)!;

    /// <summary>His own parts are of the lowest quality, so any that he finds is better.</summary>
    internal static void Prepare(Json role, int level, int money)
    {
        role.Field("playerBase").Set("level", level);
        role.Field("account").Set("moneyStr", $"{money}");
        role.Field("userState").Set("tutorial", new[] { "_All" }.ToJson());
        foreach (var part in role.Field("parts").items.Skip(1)) part.Set("q", 0);
    }

    internal static void Finds(Json role, int id, string name, string flags = isNew) => role.Field("parts").Add(
        Json.Parse($$"""{"id": {{id}}, "n": "{{name}}", "q": 1, "i": 1, "l": 1, "s": 0, "p": 0, "a": "", "f": "{{flags}}"}"""));

    internal static Json Part(Json role, int id) => role.Field("parts").items.First(part => part.Int("id") == id);

    internal static void Empty(Json role, string slot)
    {
        var design = role.Field("customUnits")[0];
        var kept = Json.Array();
        foreach (var entry in design.Field("slots").items.Where(entry => entry.Text("n") != slot)) kept.Add(entry);
        design.Set("slots", kept);
    }
}
