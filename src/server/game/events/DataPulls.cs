namespace Server;

/// <summary>Hands a game the player's data at its login: the long lists in pages, all else in one answer.</summary>
public static class DataPulls
{
    private const int pageSize = 200;

    private static readonly string[] pagedLists = ["parts", "genericUnits", "customUnits"];

    /// <summary>What else a role's document holds stays on the server, or has events of its own.</summary>
    private static readonly string[] mainFields =
    [
        "account", "playerBase", "fleetInUse", "playerInfo", "playerPermissions", "playerRenowns", "topUp", "fund", "missionPass",
        "playerItems", "inventories", "playerCollections", "playerStates", "talentTech", "cruiseFleets", "cruiseEnemies", "p5v5Fleets",
        "userState", "missionCounters",
    ];

    public static void AddTo(GameEvents events)
    {
        events.On("dataPull.main", PullMain);
        foreach (var list in pagedLists) events.On($"dataPull.{list}", call => PullPage(call, list));
    }

    private static void PullMain(GameCall call)
    {
        foreach (var name in mainFields)
            if (call.role.data[name] is { } value) call.answer.Add(name, value);
        // By this last field the game sees that nothing was cut off.
        call.answer.Add("sentinel", Json.Array([new Json { { "sentinel", "sentinel" } }]));
    }

    private static void PullPage(GameCall call, string name)
    {
        var all = call.role.List(name);
        var cursor = call.body.Int("cursor");
        Refusal.Unless(cursor >= 0 && cursor <= all.Count);
        var page = Json.Array(all.Skip(cursor).Take(pageSize));
        call.answer.Add(name, page);
        call.answer.Add("size", all.Count);
        call.answer.Add("cursor", cursor + page.count);
    }
}
