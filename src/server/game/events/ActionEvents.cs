/*
 * Registers events whose whole effect comes from GameEvents.On: it checks the session, lets
 * Ledger.Apply work the body's change records into the role, and saves the role after the empty
 * handler.
 */
namespace Server;

/// <summary>The events that need no handler: their change records say all that they do.</summary>
public static class ActionEvents
{
    /// <summary>
    /// An area given twice would silently lose its first verbs, since the indexer overwrites; add
    /// new verbs to the existing entry.
    /// </summary>
    private static readonly Dictionary<string, string> verbsByArea = new()
    {
        ["account"] = "moneyToToken tokenToMoney",
        ["chest"] = "open",
        ["cruiseEnemies"] = "clear preparePVE",
        ["cruiseFleets"] = "giveUp pushScore pushUnit refresh return sail unlock",
        ["customUnits"] = "add pushScore pushSub remove resetSPAdd",
        ["dataSlots"] = "set",
        ["fleetInUse"] = "push",
        ["fleetSuggest"] = "levelUpAll partChange",
        ["forge"] = "create",
        ["fund"] = "claim",
        ["genericUnits"] =
            "levelUp unlock tutorialSet driverLevelUp driverSlotUnlock driverAddAndInstall driverRecreate driverUninstallAndRemove",
        ["inventories"] = "userFlagSet",
        ["mission"] = "fastFight win lose quit",
        ["missionCounters"] = "set",
        ["p5v5Fleet"] = "refresh pushUnit pushScore publish unpublish",
        ["parts"] = "levelUp sell resolve resolveStarUpRQ starUp userFlagSet q10Recast",
        ["playerBase"] = "expAdd levelUp",
        ["playerInfo"] = "fuelCost fuelSuperCost fuelAdd fuelRefresh",
        ["playerRenown"] = "levelClaim",
        ["playerStates"] = "setStrOne setIntOne setValueOne setValue",
        ["settlement"] = "collect",
        ["shop"] = "buy",
        ["talentTech"] = "push reset",
        ["topUp"] = "vipLevelRewardClaim2",
        ["userState"] = "dialogAdd tutorialAdd",
    };

    public static void AddTo(GameEvents events)
    {
        // "chest" with "open" gives "chest.open". Nothing is skipped here: a verb that is
        // repeated, or that has a handler elsewhere, makes the registration throw. Two spaces in a
        // row would register an event with an empty verb.
        foreach (var (area, verbs) in verbsByArea)
            foreach (var verb in verbs.Split(' ')) events.On($"{area}.{verb}", _ => { });
    }
}
