namespace Server;

/// <summary>
/// Enters how far the player has come, and what the clock gives and takes: experience, fuel, stars, talents and counters.
/// </summary>
public static class ProgressRecords
{
    public static void Enter(Ledger ledger)
    {
        EnterExperience(ledger);
        EnterFuel(ledger);
        EnterMissions(ledger);
        EnterPass(ledger);
        EnterEndless(ledger);
        foreach (var record in ledger.Records("playerDailyRefresh")) Refresh(ledger, "dailyRefreshTS", record);
        foreach (var record in ledger.Records("playerWeeklyRefresh")) Refresh(ledger, "weeklyRefreshTS", record);
        foreach (var levels in ledger.Records("talentTech"))
        {
            Refusal.Unless(levels.text?.All(char.IsAsciiDigit) == true);
            ledger.call.role.data.Set("talentTech", levels);
        }
    }

    private static void EnterExperience(Ledger ledger)
    {
        var commander = ledger.Group("playerBase");
        foreach (var record in ledger.Records("playerBaseExpAdd"))
            ledger[commander, "exp"].Add(record.Amount("expAdd"), record.Int("oldExp"));
        foreach (var record in ledger.Records("playerBaseLevelUp"))
        {
            ledger[commander, "level"].Add(record.Amount("levelAdd"), record.Int("oldLevel"));
            ledger[commander, "exp"].Set(record.Int("exp"), record.Int("oldExp"));
        }
    }

    private static void EnterFuel(Ledger ledger)
    {
        var info = ledger.Group("playerInfo");
        foreach (var record in ledger.Records("fuelCost", "fuelAdd", "fuelRefresh"))
        {
            ledger[info, "fuel"].Add(record.Has("fuelCost") ? -record.Amount("fuelCost") : record.Int("fuelAdd"), record.Int("oldFuel"));
            var since = record.Text("oldFuelRefreshTS");
            ledger[info, "fuelRefreshTS"].Set(record.Has("fuelRefreshTS") ? record.Text("fuelRefreshTS") : since, since);
        }
    }

    private static void Refresh(Ledger ledger, string field, Json record) =>
        ledger[ledger.Group("playerInfo"), field].Set(record.Text("ts"), record.Text("oldTS"));

    private static void EnterMissions(Ledger ledger)
    {
        foreach (var record in ledger.Records("missionPassStar"))
        {
            var stars = record.Text("value");
            Refusal.Unless(stars.All(mark => mark == '#' || char.IsAsciiDigit(mark)));
            ledger[ledger.Group("missionPass"), record.Text("diffcult")].Set(stars, record.Text("old"));
        }
        foreach (var record in ledger.Records("missionCounterSets"))
        {
            var unused = new Json { { "id", record.Amount("id") }, { "m", -1 }, { "t", "" }, { "c", 0 } };
            var counter = ledger.List("missionCounters").EntryOr(unused);
            if (record.Has("m")) ledger[counter, "m"].Set(record.Int("m"), record.Int("oldm"));
            if (record.Has("c")) ledger[counter, "c"].Set(record.Int("c"), record.Int("oldc"));
            if (record.Has("t")) ledger[counter, "t"].Set(record.Text("t"), record.Text("oldt"));
        }
    }

    private static void EnterPass(Ledger ledger)
    {
        foreach (var record in ledger.Records("passPointAdd"))
        {
            var pass = ledger.Group("passState");
            ledger[pass, "passPoint"].Add(record.Amount("pointAdd"), record.Int("oldPoint"));
            ledger[pass, "passLevel"].Add(record.Int("levelAdd"), record.Int("oldLevel"));
        }
    }

    /// <summary>For rankings; the game itself goes by its states.</summary>
    private static void EnterEndless(Ledger ledger)
    {
        foreach (var record in ledger.Records("endlessBestLevelSet"))
        {
            var endless = ledger.Group("endless");
            endless.Set("bestLevel", Math.Max(record.Amount("level"), KestJSONObjectReader.ReadInt(endless, "bestLevel")));
        }
        foreach (var record in ledger.Records("endlessWinPointAdd"))
            ledger[ledger.Group("endless"), "winPoint"].Add(record.Amount("amount"));
    }
}
