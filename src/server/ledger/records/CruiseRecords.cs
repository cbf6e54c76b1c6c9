/*
 * Brings the role's cruise fleets and their waiting enemies up to date with the records of a
 * patrol. Enter takes the kinds of record in a fixed order, from unlocking and fitting out through
 * sailing and battles to the return and the next enemy. Some fields are written at once; those
 * whose old value must be compared go through figures, which Ledger.Apply settles after all
 * topics. Scores, refills, battle uses and play states are left to FleetRecords.
 */
using static Game.KestJSONObjectReader;

namespace Server;

/// <summary>Enters the patrols of cruise fleets, and the computer's fleets that wait for them.</summary>
public static class CruiseRecords
{
    private const string fleets = "cruiseFleets", enemies = "cruiseEnemies";

    /// <summary>What each patrol begins with at 0, and where the record of a return tells its old value.</summary>
    private static readonly (string field, string old)[] tallies =
        [(FleetField.winPoints, "oldPoint"), (FleetField.wins, "oldWin"), (FleetField.playState, "oldBattlePlay")];

    public static void Enter(Ledger ledger)
    {
        // Unlocking comes first because it may add the fleet, and the later records are refused if
        // the role doesn't have the fleet they name.
        foreach (var record in ledger.Records("cruiseFleetUnlock")) Unlock(ledger, record);
        foreach (var record in ledger.Records("cruiseFleetUnits"))
        {
            Fleet(ledger, record).Set(FleetField.unitNames, record.Texts(FleetField.unitNames).ToJson());
            FleetRecords.SetDesigns(Fleet(ledger, record), record);
        }
        foreach (var record in ledger.Records("cruiseFleetScores")) FleetRecords.SetScore(Fleet(ledger, record), record);
        foreach (var record in ledger.Records("cruiseRefreshs")) FleetRecords.Refill(ledger, Fleet(ledger, record), record);
        foreach (var record in ledger.Records("cruiseSail")) Sail(ledger, record);
        EnterBattles(ledger);
        foreach (var record in ledger.Records("cruiseReturn")) Return(ledger, record);
        // Both names are read in one pass, so the order of the body counts: a clear followed by a
        // new enemy leaves that enemy, the reverse leaves none.
        foreach (var record in ledger.Records("cruiseEnemyClear", "cruisePreparePVE")) Meet(ledger, record);
    }

    private static Json Fleet(Ledger ledger, Json record) => ledger.Named(fleets, record);

    private static void Unlock(Ledger ledger, Json record)
    {
        var fleet = ledger.List(fleets).FindOrAdd(LockedFleet(record.Amount("id")));
        // The old value 0 makes a second unlocking fail: the stored level is 1 or more by then,
        // and the figure refuses to settle.
        ledger[fleet, FleetField.level].Set(1, old: 0);
        fleet.Set(FleetField.battlesLeft, record.Amount("battleCount"));
        fleet.Set(FleetField.refilledAt, record.Text("refreshTimeTS"));
    }

    private static Json LockedFleet(int id) => new()
    {
        { "id", id },
        { FleetField.level, 0 },
        { FleetField.sailedAt, "" },
        { FleetField.sailCount, 0 },
        { FleetField.winPoints, 0 },
        { FleetField.wins, 0 },
        { FleetField.playState, 0 },
        { FleetField.unitNames, Json.Array() },
        { FleetField.designIds, Json.Array() },
    };

    private static void Sail(Ledger ledger, Json record)
    {
        var fleet = Fleet(ledger, record);
        fleet.Set(FleetField.sailedAt, record.Text("sailTimeTS"));
        fleet.Set(FleetField.score, record.Int("score"));
        // A figure would count a missing field from 0 and store it, so fleets without this count
        // are passed over to keep them without it.
        if (fleet.Has(FleetField.sailCount)) ledger[fleet, FleetField.sailCount].Add(1);
        // Written straight to the fleet. Figures read the stored value only when they settle, so
        // battles and a return in the same request count from these zeros.
        foreach (var (field, _) in tallies) fleet.Set(field, 0);
    }

    private static void Return(Ledger ledger, Json record)
    {
        var fleet = Fleet(ledger, record);
        // The first return leaves an empty text here, so the same return sent again no longer
        // meets its old sailing time and is refused.
        ledger[fleet, FleetField.sailedAt].Set("", record.Text("oldSailTimeTS"));
        // Changes nothing; it only checks that the game has seen the same refill time.
        ledger[fleet, FleetField.refilledAt].Expect(record.Text("oldRefreshTimeTS"));
        ledger[fleet, FleetField.battlesLeft].Add(ReadInt(record, "battleAdd"), record.Int("oldBattle"));
        // With 3 wins stored, one more from old 3 and a return with oldWin 4 settle at 0: the
        // figure lines them up by their old values.
        foreach (var (field, old) in tallies) ledger[fleet, field].Set(0, record.Int(old));
    }

    private static void EnterBattles(Ledger ledger)
    {
        foreach (var record in ledger.Records("cruiseBattleUse")) FleetRecords.UseBattles(ledger, Fleet(ledger, record), record);
        foreach (var record in ledger.Records("cruiseBattlePlaySet"))
        {
            FleetRecords.SetPlayState(ledger, Fleet(ledger, record), record);
            // Read from the body and not from the record, so it holds for all of these records;
            // without it the fleet keeps its flag.
            if (ledger.call.body["isPVP"] is { } isPVP) Fleet(ledger, record).Set(FleetField.isAgainstPlayer, isPVP.flag);
        }
        foreach (var record in ledger.Records("cruiseWinCountAdd")) Count(ledger, record, FleetField.wins, sign: 1);
        foreach (var record in ledger.Records("cruiseWinPointAdd")) Count(ledger, record, FleetField.winPoints, sign: 1);
        foreach (var record in ledger.Records("cruiseWinPointReduce")) Count(ledger, record, FleetField.winPoints, sign: -1);
    }

    /// <summary>
    /// A sign of -1 turns a reduction into a negative amount: 3 points less 5 settle at -2.
    /// </summary>
    private static void Count(Ledger ledger, Json record, string field, int sign)
    {
        var amount = sign * record.Amount("amount");
        var tally = ledger[Fleet(ledger, record), field];
        // Giving up can cost more points than a patrol has won.
        tally.allowsDebt = true;
        tally.Add(amount, record.Int("old"));
    }

    /// <summary>Drops the fleet's enemy, and keeps the next one if the record brings one.</summary>
    private static void Meet(Ledger ledger, Json record)
    {
        var id = Fleet(ledger, record).Int("id");
        var waiting = ledger.List(enemies);
        // An enemy carries the id of its fleet, so the old one has to go before the next is added
        // to keep one per fleet.
        waiting.TakeOut(id);
        if (record["pve"] is { } pve) waiting.Add(new Json { { "id", id }, { "mode", record.Text("mode") }, { "pve", pve } });
    }
}
