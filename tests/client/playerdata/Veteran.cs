/*
 * Signs in a player with known belongings and runs Lua scripts in his name. Start changes the role
 * document during the sign-in: first the fixed belongings, then a few single values, and last
 * whatever the caller's prepare does, which can therefore overrule the rest. Run needs the Lua
 * client, so a game must have been started before. Brief shortens the body of a request to a
 * string that tests can compare in full.
 */
using System.Text;
using System.Text.RegularExpressions;

namespace ClientTests;

/// <summary>A player who has a little of everything, and scripts that act for him.</summary>
internal static partial class Veteran
{
    private const int fuelBox = 5;

    // Scripts get short names for what they use most.
    private const string prelude = """
        local W, API, body = QXWorldData, DataAPI, Json()
        local function money(n) return AccountChange(AccountType.Money, n) end
        local function price(n) return AmountChange.Create(AmountClazz.Account, "Money", n) end
        local function prize(n) return { RewardAccount(AccountType.Bill, n, -1) } end
        local function boxes(n) return PlayerItemChange("FuelBox", n) end
        local spare, ship, scout = W.parts:Get(2), W.customUnits:Get(1), W.units:Get("Human_Fighter")
        local patrol, team, navy = W.cruiseFleets:Get(1), W.p5v5Fleets:Get(1), W.renowns:Get(1)

        """;

    /// <summary>
    /// The ids refer to each other: custom unit 1 is built on generic unit 1 and carries part 3 in
    /// its slot, and the fleets list custom unit 1. Part 2 sits in no slot, which is why the
    /// scripts call it spare. Tests count on the amounts, so a change here shifts their expected
    /// numbers.
    /// </summary>
    private const string belongings = """
        {
          "account": {"moneyStr": "100", "billStr": "25", "crystalStr": "0", "productPointStr": "0"},
          "playerBase": {"level": 5, "exp": 0},
          "genericUnits": [
            {"id": 1, "n": "Human_Fighter", "l": 1, "s": 0, "b": 10, "i": [1], "sl": [1],
             "d": [{"id": 1, "n": "Skill", "q": 0, "l": 1, "s": 0}]},
            {"id": 2, "n": "Human_Cruiser", "l": 0, "s": 0, "b": 10, "i": [], "sl": [], "d": []}],
          "parts": [
            {"id": 1, "n": "Frame", "q": 1, "i": 1, "l": 1, "s": 0, "p": 0, "a": ""},
            {"id": 2, "n": "Gun", "q": 0, "i": 1, "l": 1, "s": 2, "p": 0, "a": ""},
            {"id": 3, "n": "Gun", "q": 1, "i": 1, "l": 1, "s": 0, "p": 0, "a": ""}],
          "customUnits": [{"id": 1, "rootId": 1, "nickName": "Old", "spAdds": [1, 0, 0, 0, 0], "slots": [{"n": "Gun1", "id": 3}]}],
          "inventories": [{"id": 1, "n": "Map"}],
          "playerCollections": [],
          "playerRenowns": [{"id": 1, "a": 10, "l": 1}],
          "fleetInUse": {"units": ["Human_Fighter"], "customUnits": [1], "turret": "Human_TurretNormal", "skill": "BaseBigBomb"},
          "missionCounters": [],
          "missionPass": {"normal1": "#30", "hard1": "#", "crazy1": "#"},
          "cruiseFleets": [{"id": 1, "l": 1, "t": "", "a": "", "b": 3, "p": 4, "w": 2, "y": 0, "u": ["Human_Fighter"], "c": [1]}],
          "p5v5Fleets": [{"id": 1, "l": 1, "b": 0, "y": 0, "u": false, "c": [1]}]
        }
        """;

    private static readonly string[] envelope = ["v", "id", "token", "aid", "roleName", "robot", "super", "gid"];

    /// <param name="prepare">Changes his document further.</param>
    internal static void Start(Action<Json>? prepare = null) => Session.SignIn(role =>
    {
        var own = Json.Parse(belongings);
        // Each field replaces the role's whole field of that name; fields not listed stay as they
        // were.
        foreach (var field in own.fields) role.Set(field, own[field]!);
        // Here only one amount changes and the other items remain. Single throws if the role lacks
        // this item or has it twice.
        role["playerItems"]!.items.Single(item => item["id"]!.whole == fuelBox).Set("a", 2);
        role["playerInfo"]!.Set("fuel", 10);
        // Fuel 10 counts from this moment, so none has grown by the time a test begins.
        role["playerInfo"]!.Set("fuelRefreshTS", DateTime.Now.ToTimestamp());
        role["playerStates"]![0] = Json.Parse("""{"id": 1, "i": 7, "s": "seven"}""");
        prepare?.Invoke(role);
    });

    internal static T? Run<T>(string script) =>
        KestLuaClient.instance!.lua!.Load(Encoding.UTF8.GetBytes(prelude + script), "=test").Result<T>();

    /// <summary>A body without envelope, quotes and what depends on the clock or on the tables' scores.</summary>
    internal static string Brief(Json body)
    {
        // Works on a clone, because the caller's body must keep its envelope.
        var own = body.Clone();
        foreach (var field in envelope) own.Remove(field);
        // The quotes go first, since the pattern expects a colon right after the field's name. The
        // range then cuts off the outer braces.
        return Changing().Replace($"{own}".Replace("\"", ""), "?")[1..^1];
    }

    /// <summary>
    /// Matches runs of 13 digits, which is a time in milliseconds, and the digits after score,
    /// baseValue or a lone r. For example, score:120,r:7 becomes score:?,r:?.
    /// </summary>
    [GeneratedRegex(@"\d{13}|(?<=(score|baseValue|\br):)\d+")]
    private static partial Regex Changing();
}
