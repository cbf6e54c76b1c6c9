/*
 * Plays four battles in each mode that the player's level opens, and five against five at any
 * level, then prints the wins, the mean length and the mean pay of a win. Go picks the modes and
 * hands each to Report as a function that fights one battle. Pirates and endless battles go
 * through CareerBattle.Fight; the arena and the cruise ask for an opponent, fill the shared battle
 * settings, watch the scene and then reset the play. All of them work on the static player data,
 * so a battle starts from what the earlier ones left there.
 */
using System.Globalization;
using static Game.QXWorldData;

namespace Bench;

/// <summary>A few battles in each mode beside the story that is open, and what they took and brought. They cost no fuel or time.</summary>
internal sealed class Outing(Quartermaster quartermaster)
{
    private const int rounds = 4;
    private const int fleetId = 1;

    private static readonly QXCruiseMode[] encounters = [QXCruiseMode.Guerrilla, QXCruiseMode.Normal, QXCruiseMode.Boss, QXCruiseMode.PVP];

    private static ConfigMisc misc => ConfigMisc._;

    internal void Go()
    {
        if (playerBase.level >= misc.PirateModeOpenLevelCondition)
            foreach (var difficulty in (int[])[0, 1]) Report($"pirates {difficulty}", () => Pirates(difficulty));
        Report("five against five", Arena);
        if (playerBase.level >= misc.CruiseModeOpenLevelCondition)
            foreach (var mode in encounters) Report($"cruise {mode}", () => Cruise(mode));
        if (playerBase.level >= misc.EndlessModeOpenLevelCondition) Report($"endless from {endless.curLevel}", Endless);
    }

    private void Report(string title, Func<CareerBattle> fight)
    {
        // Runs once for a mode, not before each of its battles; the news that it returns is not
        // printed.
        quartermaster.Prepare();
        // ToList makes the lazy sequence fight here, once for each round, so that the figures
        // below all describe the same battles.
        var battles = Enumerable.Range(0, rounds).Select(_ => fight()).ToList();
        var wins = battles.FindAll(battle => battle.stars > 0);
        // DefaultIfEmpty turns a mode without wins into a mean of 0, where Average would throw on
        // an empty sequence. Wins that pay 100 and 200 show as 150; defeats don't lower it.
        Console.WriteLine(string.Create(CultureInfo.InvariantCulture,
            $"        {title,-18} {wins.Count} of {rounds} won, {battles.Average(battle => battle.seconds),3:0} s a battle, "
            + $"{wins.Select(battle => battle.pay).DefaultIfEmpty().Average(),5:0} credits a win"));
    }

    private static CareerBattle Pirates(int difficulty)
    {
        var missions = QXMissionDefine.missionList;
        // Drawn anew for each battle, and before the fight, which names its mission only by mode,
        // id and difficulty.
        missions.CreateRandom(QXConst.rebelFaction, playerBase.level);
        missions.SetRandomLevel(playerBase.level, difficulty, KestRandom.Range(0, 5), KestRandom.Range(0, 5));
        return CareerBattle.Fight(new BattleEnterInfo { mode = QXGameMode.Pirate, id = 1, diffcult = difficulty }, Tactic.OneLane);
    }

    private static CareerBattle Endless()
    {
        // The reset comes first and is settled, so that the level read for the start and for the
        // battle is the one that holds after it.
        if (endless.battleCounter < 1) endless.Reset();
        OnlineGame.Settle();
        endless.StartBattle(endless.curLevel);
        return CareerBattle.Fight(new BattleEnterInfo { mode = QXGameMode.Endless, id = endless.curLevel }, Tactic.OneLane);
    }

    /// <summary>The ships of his story's fleet fight here too.</summary>
    private static CareerBattle Arena()
    {
        var fleet = p5v5Fleets.Get(fleetId)!;
        // Index pairs each design with its place: a story fleet with designs 7 and 9 puts 7 into
        // slot 0 and 9 into slot 1.
        foreach (var (slot, id) in fleetInUse.customUnits.Index()) fleet.LM_SetCustomUnitInUse(id, slot);
        DataAPI.P5v5Fleet_Publish(fleet, refresh: true);
        // The answer brings both the opponent's fleet and the id of the record, so it must be
        // there before the static fields below can be filled, and those before the battle's scene
        // starts.
        var opponent = Answer(fleet.DTRL_BattlePlayStart()!);
        var enemy = PlayerData.Opponent(other => other.LoadP5v5FleetPVP(opponent["oppFleet"]))!;
        (QXGlobalBattleP5v5.player0FleetId, QXGlobalBattleP5v5.player1FleetId) = (fleetId, enemy.p5v5Fleets!.Get()!.id);
        (QXGlobalBattleP5v5.enemyPlayer, QXGlobalBattleP5v5.pvpRecordId) = (enemy, opponent.Text("p5v5RecordId"));
        var battle = CareerBattle.Watch("QXBattleP5v5");
        // Waits for the reset to be answered, so that the next round doesn't start while this play
        // is still being closed.
        Answer(fleet.DTRL_BattlePlayReset()!);
        return battle;
    }

    private static CareerBattle Cruise(QXCruiseMode mode)
    {
        var fleet = Sail();
        fleet.nextModeSuggest = mode;
        // The wanted mode is set before the refresh that asks for an enemy. The enemy comes later,
        // hence the wait before it is read.
        fleet.DTCL_RefreshEnemy();
        OnlineGame.Until(() => fleet.cruiseEnemy.isReady);
        var enemy = fleet.cruiseEnemy.CreateEnemyInfo()!;
        enemy.ApplyToSettingBattleCruise(fleetId, KestJSONObjectReader.ReadStr(Answer(fleet.DTRL_BattlePlayStart(0)!), "pvpRecordId"));
        var battle = CareerBattle.Watch("QXBattleCruise");
        Answer(fleet.DTRL_BattlePlayReset()!);
        return battle;
    }

    /// <summary>His strongest own ship leads the common ships of his story's fleet, with a new day's battles.</summary>
    private static DataCruiseFleet Sail()
    {
        // The unlocking is awaited, because the next line takes for granted that the fleet exists.
        if (!cruiseFleets.Has(fleetId)) Answer(DataAPI.CruiseFleets_Unlock(fleetId));
        var fleet = cruiseFleets.Get(fleetId)!;
        fleet.LM_SetCustomUnitInUse(fleetInUse.GetCustomUnitIds().MaxBy(Quartermaster.ScoreOf), slot: 0);
        var ships = fleetInUse.units.FindAll(name => QXUnitConfigDefine.Get(name)!.buildSkillPoint == 0);
        // Slot 0 belongs to the leading design, so slot 1 takes ships[0]. With two common ships
        // and five slots, slots 3 and 4 find none and get the fallback in place of null.
        for (var slot = 1; slot < fleet.units.Count; slot++) fleet.LM_SetUnitInUse(ships.ElementAtOrDefault(slot - 1) ?? "", slot);
        cruiseFleets.DTRL_LazyPush();
        if (!fleet.isInCruising) fleet.DTRL_Sail();
        Answer(DataAPI.CruiseFleets_Refresh([fleet]));
        return fleet;
    }

    /// <summary>
    /// Keeps the game running until the request is answered. An answer without data becomes a new
    /// Json, so callers that only need to wait can ignore the result.
    /// </summary>
    private static Json Answer(KestRequest request)
    {
        OnlineGame.Until(() => request.isRsp);
        return request.dataRsp ?? new Json();
    }
}
