/*
 * Supplies the catalogue tests with a known save and with shortcuts to find and click cards.
 * Prepare edits the role's JSON before the game loads it, so later checks can rely on its numbers,
 * while Card and Inspect work on the open lobby.
 */
namespace ClientTests;

/// <summary>A player with money, a second design, a pilot, and blueprints for one ship.</summary>
internal static class Admiral
{
    internal const string ready = "Human_Rogue";

    /// <summary>
    /// Looked up at each use, because every test starts its own game and gets a new list.
    /// </summary>
    internal static QX2GenericSourceMainPlayerList catalogue => QXWorldData.player.sourceMainPlayerList!;

    /// <summary>
    /// The one-argument form lets tests pass Prepare directly as an Action&lt;Json&gt;.
    /// </summary>
    internal static void Prepare(Json role) => Prepare(role, level: 12, money: 50_000);

    internal static void Prepare(Json role, int level, int money)
    {
        role.Field("playerBase").Set("level", level);
        role.Field("account").Set("moneyStr", $"{money}");
        role.Field("userState").Set("tutorial", new[] { "_All" }.ToJson());
        // Unlocking costs 100 blueprints, so 120 is enough and leaves 20, while the 40 below is
        // too few.
        Unit(role, ready).Set("b", 120);
        Unit(role, "Human_Flamer").Set("b", 40);
        Unit(role, "Human_Medic").Set("i", new[] { 1, 0, 0 }.ToJson());
        Unit(role, "Human_Medic").Set("sl", new[] { 1, 0, 0 }.ToJson());
        Unit(role, "Human_Medic").Field("d").Add(new DataDriver { id = 1, name = "Skill", level = 2, quality = 2 }.ToJsonObject());
        AddDesign(role, 2, "MF_Titan", "Colossus");
    }

    internal static Json Unit(Json role, string name) => role.Field("genericUnits").items.First(unit => unit.Text("n") == name);

    internal static void AddDesign(Json role, int id, string hull, string name)
    {
        // The design finds its hull through rootId, so both records must carry the same number:
        // design 2 uses part 102.
        var partId = 100 + id;
        role.Field("parts").Add(Json.Parse($$"""{"id": {{partId}}, "n": "{{hull}}", "q": 2, "i": 1, "l": 1, "s": 0, "p": 0, "a": ""}"""));
        role.Field("customUnits").Add(Json.Parse(
            $$"""{"id": {{id}}, "rootId": {{partId}}, "nickName": "{{name}}", "spAdds": [0, 0, 0, 0, 0], "slots": []}"""));
    }

    /// <summary>The card of an entry, wherever it is seen.</summary>
    internal static SceneObject Card(string name) => QXLobbyUI.instance!.sceneObject.GetAllInChildren<CatalogueCard>()
        .First(card => card.source!.name == name || (card.source.id > 0 && card.source.unitAgentNameText == name)).sceneObject;

    /// <summary>Clicks the card of an entry and waits for its window.</summary>
    internal static void Inspect(string name)
    {
        Finger.Click(Card(name));
        // Gives the window time to open before the test reads it.
        Finger.Run(0.5f);
    }
}
