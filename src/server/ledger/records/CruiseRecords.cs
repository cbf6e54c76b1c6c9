namespace Server;

/// <summary>Enters the patrols of cruise fleets, and the computer's fleets that wait for them.</summary>
public static class CruiseRecords
{
    private const string fleets = "cruiseFleets", enemies = "cruiseEnemies";

    /// <summary>The fields of win points, wins and the state of the last battle, with which each patrol begins at 0.</summary>
    private static readonly (string field, string old)[] tallies = [("p", "oldPoint"), ("w", "oldWin"), ("y", "oldBattlePlay")];

    public static void Enter(Ledger ledger)
    {
        foreach (var record in ledger.Records("cruiseFleetUnlock")) Unlock(ledger, record);
        foreach (var record in ledger.Records("cruiseFleetUnits"))
        {
            Fleet(ledger, record).Set("u", record.Texts("u").ToJson());
            Fleet(ledger, record).Set("c", record.Ints("c").ToJson());
        }
        foreach (var record in ledger.Records("cruiseFleetScores")) Fleet(ledger, record).Set("r", record.Int("r"));
        foreach (var record in ledger.Records("cruiseRefreshs")) FleetRecords.Refill(ledger, Fleet(ledger, record), record);
        foreach (var record in ledger.Records("cruiseSail")) Sail(ledger, record);
        EnterBattles(ledger);
        foreach (var record in ledger.Records("cruiseReturn")) Return(ledger, record);
        foreach (var record in ledger.Records("cruiseEnemyClear", "cruisePreparePVE")) Meet(ledger, record);
    }

    private static Json Fleet(Ledger ledger, Json record) => ledger.Named(fleets, record);

    private static void Unlock(Ledger ledger, Json record)
    {
        var fleet = ledger.List(fleets).EntryOr(new Json
        {
            { "id", record.Amount("id") }, { "l", 0 }, { "a", "" }, { "i", 0 }, { "p", 0 }, { "w", 0 }, { "y", 0 },
            { "u", Json.Array() }, { "c", Json.Array() },
        });
        ledger[fleet, "l"].Set(1, old: 0);
        fleet.Set("b", record.Amount("battleCount"));
        fleet.Set("t", record.Text("refreshTimeTS"));
    }

    private static void Sail(Ledger ledger, Json record)
    {
        var fleet = Fleet(ledger, record);
        fleet.Set("a", record.Text("sailTimeTS"));
        fleet.Set("r", record.Int("score"));
        if (fleet.Has("i")) ledger[fleet, "i"].Add(1);
        foreach (var (field, _) in tallies) fleet.Set(field, 0);
    }

    private static void Return(Ledger ledger, Json record)
    {
        var fleet = Fleet(ledger, record);
        ledger[fleet, "a"].Set("", record.Text("oldSailTimeTS"));
        ledger[fleet, "t"].Expect(record.Text("oldRefreshTimeTS"));
        ledger[fleet, "b"].Add(KestJSONObjectReader.ReadInt(record, "battleAdd"), record.Int("oldBattle"));
        foreach (var (field, old) in tallies) ledger[fleet, field].Set(0, record.Int(old));
    }

    private static void EnterBattles(Ledger ledger)
    {
        foreach (var record in ledger.Records("cruiseBattleUse")) FleetRecords.UseBattles(ledger, Fleet(ledger, record), record);
        foreach (var record in ledger.Records("cruiseBattlePlaySet"))
        {
            FleetRecords.SetPlayState(ledger, Fleet(ledger, record), record);
            if (ledger.call.body["isPVP"] is { } isPVP) Fleet(ledger, record).Set("v", isPVP.flag);
        }
        foreach (var record in ledger.Records("cruiseWinCountAdd")) Count(ledger, record, "w", record.Amount("amount"));
        foreach (var record in ledger.Records("cruiseWinPointAdd")) Count(ledger, record, "p", record.Amount("amount"));
        foreach (var record in ledger.Records("cruiseWinPointReduce")) Count(ledger, record, "p", -record.Amount("amount"));
    }

    // Giving up can cost more points than a patrol has won.
    private static void Count(Ledger ledger, Json record, string field, int amount)
    {
        var tally = ledger[Fleet(ledger, record), field];
        tally.allowsDebt = true;
        tally.Add(amount, record.Int("old"));
    }

    /// <summary>Drops the fleet's enemy, and keeps the next one if the record brings one.</summary>
    private static void Meet(Ledger ledger, Json record)
    {
        var id = Fleet(ledger, record).Int("id");
        var waiting = ledger.List(enemies);
        if (waiting.Find(id) is { } earlier) waiting.RemoveItem(earlier);
        if (record["pve"] is { } pve) waiting.Add(new Json { { "id", id }, { "mode", record.Text("mode") }, { "pve", pve } });
    }
}
