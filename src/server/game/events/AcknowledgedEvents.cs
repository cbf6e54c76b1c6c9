/*
 * Registers an empty handler for each listed event that has none yet, so that the game gets an
 * answer without fields of its own. The events still pass through GameEvents.On, which demands a
 * valid session token, limits the entries, applies the change records and saves the role.
 */
namespace Server;

/// <summary>Stand-in: says yes to the game's events that have no handler yet, and stores nothing of them.</summary>
public static class AcknowledgedEvents
{
    /// <summary>
    /// Area to verbs, parted by single spaces: "fund" with "claim" becomes the event "fund.claim".
    /// </summary>
    private static readonly Dictionary<string, string> verbsByArea = new()
    {
        ["account"] = "moneyToToken tokenToMoney",
        ["cdKeyReward"] = "redeem",
        ["cruiseEnemies"] = "clear preparePVE preparePVP",
        ["cruiseFleets"] = "battlePlayReset battlePlayStart giveUp pushScore pushUnit refresh return sail unlock",
        ["cruisePVPRecords"] = "defenceNoticeAck delete newRead get getDefenceNotice getLastOne",
        ["customUnits"] = "add pushScore pushSub remove resetSPAdd",
        ["dataPull"] = "parts_sp customUnits_sp genericUnits_sp battleCheckCommon",
        ["fleetInUse"] = "push",
        ["fleetSuggest"] = "levelUpAll partChange",
        ["fund"] = "claim",
        ["genericUnits"] =
            "levelUp unlock tutorialSet driverLevelUp driverSlotUnlock driverAddAndInstall driverRecreate driverUninstallAndRemove",
        ["inventories"] = "userFlagSet pull",
        ["mails"] = "get open delete claim deleteAll claimAll",
        ["mission"] = "fastFight",
        ["missionCounters"] = "set",
        ["newUserMailGift"] = "require",
        ["p5v5Fleet"] = "refresh battlePlayStart battlePlayReset pushUnit pushScore publish unpublish",
        ["p5v5Record"] = "delete get getDefenceNotice getLastOne",
        ["parts"] = "levelUp sell resolve resolveStarUpRQ resolveStarUpSQ starUp userFlagSet q10Recast",
        ["playerBase"] = "expAdd levelUp",
        ["playerInfo"] = "fuelCost fuelSuperCost fuelAdd fuelRefresh",
        ["playerRenown"] = "levelClaim",
        ["playerStates"] = "setStrOne setIntOne setValueOne setValue",
        ["serverState"] = "get",
        ["settlement"] = "collect",
        ["talentTech"] = "push reset",
        ["topUp"] = "pull vipLevelRewardClaim2",
        ["userData"] = "pullBattleCheck pullCruiseFleet",
    };

    /// <summary>
    /// Call this after the other registrations. GameEvents adds names to a dictionary that throws
    /// on a duplicate, so a real handler registered later under one of these names would fail at
    /// startup.
    /// </summary>
    public static void AddTo(GameEvents events)
    {
        var names = verbsByArea.SelectMany(area => area.Value.Split(' ').Select(verb => $"{area.Key}.{verb}"));
        // Names that are already taken are passed over, which lets this table overlap with others,
        // as "mission.fastFight" does with ActionEvents.
        foreach (var name in names.Where(name => !events.Has(name))) events.On(name, _ => { });
    }
}
