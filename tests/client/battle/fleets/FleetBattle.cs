/*
 * Starts whole-fleet battles for the tests. Both kinds take the same path: Start gives the
 * player's role the fleets of a rival, Enemy builds the opponent, the battle's static settings are
 * filled, and Enter loads the scene. The settings must be in place before the scene loads. When a
 * method returns, the battle is ready to run.
 */
using Server;

namespace ClientTests;

/// <summary>A battle of two whole fleets, entered without the lobby's screens; the player has the fleets of a rival.</summary>
internal static class FleetBattle
{
    /// <param name="ownRung">The place on the ladder of rivals whose fleets the player has.</param>
    internal static void Cruise(int ownRung, int enemyRung) => Cruise(ownRung, QXCruiseMode.PVP, enemy =>
        enemy.LoadCruiseFleetPVP(FleetSnapshot.Of(Rivals.ladder[enemyRung], MatchMode.cruise, 1)));

    internal static void Cruise(int ownRung, QXCruiseMode mode, Action<PlayerData> loadEnemy)
    {
        Start(ownRung);
        new QXCruiseEnemyInfo { mode = mode, player = Enemy(loadEnemy), fleetId = 1 }.ApplyToSettingBattleCruise(1, "");
        Enter("QXBattleCruise");
    }

    /// <param name="arrange">Changes the places of both fleets' ships.</param>
    internal static void P5v5(int ownRung, int enemyRung, Action<Json>? arrange = null)
    {
        Start(ownRung, arrange);
        var fleet = FleetSnapshot.Of(Rivals.ladder[enemyRung], MatchMode.p5v5, 1)!;
        // Start has already applied the same change to the player's fleet, so both sides stand
        // alike.
        arrange?.Invoke(fleet["p5v5Fleets"]![0]);
        QXGlobalBattleP5v5.enemyPlayer = Enemy(enemy => enemy.LoadP5v5FleetPVP(fleet));
        (QXGlobalBattleP5v5.player0FleetId, QXGlobalBattleP5v5.player1FleetId) = (1, 1);
        Enter("QXBattleP5v5");
    }

    private static void Start(int rung, Action<Json>? arrange = null) => TestGame.Start(prepare: role =>
    {
        var rival = Rivals.ladder[rung];
        foreach (var mode in MatchMode.all) role.Set(mode.fleets, FleetSnapshot.Of(rival, mode, 1)![mode.fleets]!);
        arrange?.Invoke(role["p5v5Fleets"]![0]);
        // Slots of custom units refer to parts by id, so the two lists must come from the same
        // rival.
        foreach (var list in (string[])["parts", "customUnits"]) role.Set(list, rival.data[list]!);
        // Generic units all get the level of the rival's first part, so the rival needs at least
        // one part.
        foreach (var unit in role["genericUnits"]!.items) unit.Set("l", rival.List("parts")[0]["l"]!);
        role["playerBase"]!.Set("level", rival.level);
    });

    private static PlayerData Enemy(Action<PlayerData> load)
    {
        var enemy = new PlayerData();
        load(enemy);
        // The fleet must be loaded first, since these two calls work on what the load has put into
        // the player.
        enemy.LoadSourceList();
        enemy.CalcGlobal();
        return enemy;
    }

    private static void Enter(string scene)
    {
        ScreenLoading.LoadBattle(scene);
        // Loading goes on over several frames; without this wait a test could touch a battle that
        // isn't set up yet.
        Finger.WaitUntil(() => QXBattle.initBattleOK);
    }
}
