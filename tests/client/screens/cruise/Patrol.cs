using Server;

namespace ClientTests;

/// <summary>A player with a cruise fleet, and his way through its page.</summary>
internal static class Patrol
{
    internal const int battles = 20;

    internal static DataCruiseFleet fleet => QXWorldData.cruiseFleets.Get(1)!;
    internal static int medals => QXWorldData.items[PlayerItemName.CruiseWinPoint];
    internal static int tokens => QXWorldData.items[PlayerItemName.FastFightToken];

    /// <summary>His first fleet has a flagship and two groups, and has been under way for two days.</summary>
    internal static void AtSea(Json role)
    {
        InPort(role);
        FleetOf(role).Set("a", DateTime.Now.AddDays(-2).ToTimestamp());
    }

    internal static void InPort(Json role)
    {
        Admiral.Prepare(role);
        foreach (var item in role["playerItems"]!.items) item.Set("a", Stocked.ofEach);
        role.Set("cruiseFleets", Json.Parse($$"""
            [{"id": 1, "l": 1, "t": "{{DateTime.Now.ToTimestamp()}}", "b": {{battles}}, "p": 0, "w": 0, "y": 0, "r": 700,
              "u": ["", "Human_Cruiser", "Human_Fighter", "", ""], "c": [1, 0, 0, 0, 0]}]
            """));
    }

    /// <summary>Rivals have attacked his fleet while he was away.</summary>
    internal static void Raided(Json role)
    {
        AtSea(role);
        role.Set(RivalRaids.reckonedUntil, DateTime.Now.AddDays(-1).ToTimestamp());
    }

    internal static Json FleetOf(Json role) => role.Field("cruiseFleets")[0];

    /// <summary>Opens the page with an enemy of a kind.</summary>
    internal static void Meet(QXCruiseMode mode, Action<Json>? prepare = null)
    {
        TestGame.Start(prepare: prepare ?? AtSea);
        fleet.nextModeSuggest = mode;
        Lobby.Enter("Cruise");
        Finger.Find("View/Versus");
    }

    internal static QXBattleCruiseMain Fight()
    {
        Finger.Click("AtSea/Fight");
        Finger.WaitUntil(() => QXBattleCruiseMain.instance != null && QXBattle.initBattleOK && !QXBattle.isGameStop);
        return QXBattleCruiseMain.instance!;
    }

    internal static void AwaitPage()
    {
        Finger.WaitUntil(() => QXBattleCruiseMain.instance == null && QXCruisePage.instance.Living() is { isActiveAndEnabled: true });
        Lobby.Settle();
    }

    /// <summary>Has the patrol meet only one kind of enemies from now on.</summary>
    internal static void MeetOnly(QXCruiseMode mode)
    {
        var chances = ConfigCruise.GetFleetInfo(1);
        chances.battleNormalProb = mode == QXCruiseMode.Normal ? 100 : 0;
        chances.battleBossProb = mode == QXCruiseMode.Boss ? 100 : 0;
        chances.battlePVPProb = mode == QXCruiseMode.PVP ? 100 : 0;
    }
}
