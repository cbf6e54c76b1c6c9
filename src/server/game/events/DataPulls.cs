namespace Server;

/// <summary>Hands a game the player's data at its login: the long lists in pages, all else in one answer.</summary>
public static class DataPulls
{
    private const int pageSize = 200;

    private static readonly string[] pagedLists = ["parts", "genericUnits", "customUnits"];
    private static readonly string[] pulledAlone = ["account", "topUp", "inventories", "dataSlots"];

    /// <summary>What else a role's document holds stays on the server, or has events of its own.</summary>
    private static readonly string[] mainFields =
    [
        "account", "playerBase", "fleetInUse", "playerInfo", "playerPermissions", "playerRenowns", "topUp", "fund", "missionPass",
        "playerItems", "inventories", "playerCollections", "playerStates", "talentTech", "cruiseFleets", "cruiseEnemies", "p5v5Fleets",
        "userState", "missionCounters", "passState",
    ];

    public static void AddTo(GameEvents events)
    {
        events.On("dataPull.main", PullMain);
        foreach (var list in pagedLists) events.On($"dataPull.{list}", call => PullPage(call, list));
        foreach (var field in pulledAlone) events.On($"{field}.pull", call => call.Tell(field));
        // This server hands out no gift codes.
        events.On("cdKeyReward.redeem", _ => throw new Refusal(RspCode.CDKeyError_NotFound));
    }

    private static void PullMain(GameCall call)
    {
        call.Tell(mainFields);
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
