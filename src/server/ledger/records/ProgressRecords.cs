/*
 * Applies the change records for a player's progress to the role's data. Enter calls one method
 * for each area, and each of them loops over the records of its own names, so an area without
 * records stays untouched. Numbers and times mostly go through the ledger with the old value from
 * the record. Talents and stars are texts, and their characters are checked before they are
 * stored.
 */
using static Game.KestJSONObjectReader;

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
        EnterStars(ledger);
        EnterMissionCounters(ledger);
        EnterPass(ledger);
        EnterEndless(ledger);
        foreach (var record in ledger.Records("playerDailyRefresh")) Refresh(ledger, "dailyRefreshTS", record);
        foreach (var record in ledger.Records("playerWeeklyRefresh")) Refresh(ledger, "weeklyRefreshTS", record);
        EnterTalents(ledger);
    }

    /// <summary>The talents are one text, with a digit for the level of each.</summary>
    private static void EnterTalents(Ledger ledger)
    {
        foreach (var levels in ledger.Records("talentTech"))
        {
            // A record without text gives null here, which isn't true, so it is refused; an empty
            // text passes. Only the digits 0 to 9 count, not those of other scripts.
            Refusal.Unless(levels.text?.All(char.IsAsciiDigit) == true);
            ledger.call.role.data.Set("talentTech", levels);
        }
    }

    private static void EnterExperience(Ledger ledger)
    {
        var commander = ledger.Group("playerBase");
        // Gains go in before level-ups, because a level-up sets the experience outright. With 80
        // and a gain of 50, a level-up may name 130 as old and 30 as new; entered the other way
        // round, the gain would be added to the 30.
        foreach (var record in ledger.Records("playerBaseExpAdd"))
            ledger[commander, "exp"].Add(record.Amount("expAdd"), record.Int("oldExp"));
        foreach (var record in ledger.Records("playerBaseLevelUp"))
        {
            ledger.RaiseLevel(commander, "level", record);
            ledger[commander, "exp"].Set(record.Int("exp"), record.Int("oldExp"));
        }
    }

    private static void EnterFuel(Ledger ledger)
    {
        var info = ledger.Group("playerInfo");
        foreach (var record in ledger.Records("fuelCost", "fuelAdd", "fuelRefresh"))
        {
            // The field decides the sign, not the record's name: a fuelCost of 6 changes the fuel
            // by -6, and without that field fuelAdd is taken as it stands.
            var change = record.Has("fuelCost") ? -record.Amount("fuelCost") : record.Int("fuelAdd");
            ledger[info, "fuel"].Add(change, record.Int("oldFuel"));
            var clock = ledger[info, "fuelRefreshTS"];
            // Not every change of fuel moves the clock. A record without a new time leaves it as
            // it is, but the old time that it names is still held against the stored one.
            if (record.Has("fuelRefreshTS")) clock.Set(record.Text("fuelRefreshTS"), record.Text("oldFuelRefreshTS"));
            else clock.Expect(record.Text("oldFuelRefreshTS"));
        }
    }

    private static void Refresh(Ledger ledger, string field, Json record) =>
        ledger[ledger.Group("playerInfo"), field].Set(record.Text("ts"), record.Text("oldTS"));

    private static void EnterStars(Ledger ledger)
    {
        foreach (var record in ledger.Records("missionPassStar"))
        {
            var stars = record.Text("value");
            Refusal.Unless(stars.All(mark => mark == '#' || char.IsAsciiDigit(mark)));
            // The record's value under "diffcult" is itself the name of the field, so each
            // difficulty keeps its own text of stars. The key has to be spelled as the records
            // spell it.
            ledger[ledger.Group("missionPass"), record.Text("diffcult")].Set(stars, record.Text("old"));
        }
    }

    private static void EnterMissionCounters(Ledger ledger)
    {
        const string mission = "m", count = "c", time = "t";
        foreach (var record in ledger.Records("missionCounterSets"))
        {
            // Stands in for a counter that the list doesn't hold yet, so the first record for an
            // id meets -1, an empty time and 0 as its old values.
            var unused = new Json { { "id", record.Amount("id") }, { mission, -1 }, { time, "" }, { count, 0 } };
            var counter = ledger.List("missionCounters").FindOrAdd(unused);
            // A record may carry any of the three values, and those it lacks stay as they are. The
            // old value's name is put together from the short one, as in "oldm" for "m".
            if (record.Has(mission)) ledger[counter, mission].Set(record.Int(mission), record.Int($"old{mission}"));
            if (record.Has(count)) ledger[counter, count].Set(record.Int(count), record.Int($"old{count}"));
            if (record.Has(time)) ledger[counter, time].Set(record.Text(time), record.Text($"old{time}"));
        }
    }

    private static void EnterPass(Ledger ledger)
    {
        foreach (var record in ledger.Records("passPointAdd"))
        {
            var pass = ledger.Group("passState");
            ledger[pass, "passPoint"].Add(record.Amount("pointAdd"), record.Int("oldPoint"));
            // The gain in levels comes from the record and isn't worked out from the points.
            ledger[pass, "passLevel"].Add(record.Int("levelAdd"), record.Int("oldLevel"));
        }
    }

    /// <summary>For rankings; the game itself goes by its states.</summary>
    private static void EnterEndless(Ledger ledger)
    {
        foreach (var record in ledger.Records("endlessBestLevelSet"))
        {
            var endless = ledger.Group("endless");
            // The best level can't fall: with 12 stored, a record of 9 leaves 12.
            endless.Set("bestLevel", Math.Max(record.Amount("level"), ReadInt(endless, "bestLevel")));
        }
        foreach (var record in ledger.Records("endlessWinPointAdd"))
            ledger[ledger.Group("endless"), "winPoint"].Add(record.Amount("amount"));
    }
}
