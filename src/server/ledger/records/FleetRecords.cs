/*
 * Books the change records for fleets into the role's data. Enter replaces the fleet in use as a
 * whole, then leaves the five-against-five fleets to EnterTeams, which goes through their records
 * one kind after another and finds the fleet that each names. Counts, times and play states go
 * through the ledger together with the old value that the record gives, while designs, scores and
 * the published flag are set on the fleet directly.
 */
namespace Server;

/// <summary>Enters the fleet in use, the fleets of five against five, and what these share with cruise fleets.</summary>
/// <remarks>A fleet may name units that the player doesn't own, or no longer; the game takes them out at its next login.</remarks>
public static class FleetRecords
{
    private const string teams = "p5v5Fleets";

    public static void Enter(Ledger ledger)
    {
        foreach (var record in ledger.Records("fleetInUse"))
        {
            var fleet = record.Pick(ints: [], texts: ["turret", "skill"]);
            fleet.Add("units", record.Texts("units").ToJson());
            fleet.Add("customUnits", record.Ints("customUnits").ToJson());
            ledger.call.role.data.Set("fleetInUse", fleet);
        }
        EnterTeams(ledger);
    }

    private static void EnterTeams(Ledger ledger)
    {
        // Refills come before uses, so a request with both takes its battles from the new count: a
        // refill to 5 and a use of 1 leave 4, while the other order would end at 5.
        foreach (var record in ledger.Records("p5v5Refresh")) Refill(ledger, Team(record), record);
        foreach (var record in ledger.Records("p5v5BattleUse"))
        {
            // Attacks that were bought count below 0.
            ledger[Team(record), FleetField.battlesLeft].allowsDebt = true;
            UseBattles(ledger, Team(record), record);
        }
        foreach (var record in ledger.Records("p5v5BattlePlayStart", "p5v5BattlePlayWin", "p5v5BattlePlayLose", "p5v5BattlePlayReset"))
            SetPlayState(ledger, Team(record), record);
        foreach (var record in ledger.Records("p5v5FleetUnits")) SetDesigns(Team(record), record);
        foreach (var record in ledger.Records("p5v5FleetScores")) SetScore(Team(record), record);
        // Runs after the plain scores, so the score given on publishing stands if a request holds
        // both.
        foreach (var record in ledger.Records("p5v5Publish"))
        {
            Team(record).Set(FleetField.isPublished, true);
            Team(record).Set(FleetField.score, record.Int("score"));
        }
        foreach (var record in ledger.Records("p5v5Unpublish")) Team(record).Set(FleetField.isPublished, false);

        Json Team(Json record) => ledger.Named(teams, record);
    }

    public static void SetDesigns(Json fleet, Json record) => fleet.Set(FleetField.designIds, record.Ints(FleetField.designIds).ToJson());
    public static void SetScore(Json fleet, Json record) => fleet.Set(FleetField.score, record.Int(FleetField.score));

    public static void Refill(Ledger ledger, Json fleet, Json record)
    {
        // A fleet that was never refilled gets the field first, so that the ledger has a value to
        // work on.
        fleet.Ensure(FleetField.refilledAt, "");
        ledger[fleet, FleetField.refilledAt].Set(record.Text("refreshTimeTS"), record.Text("oldRefreshTimeTS"));
        ledger[fleet, FleetField.battlesLeft].Set(record.Amount("battleCount"), record.Int("oldBattleCount"));
    }

    /// <summary>
    /// The record counts used battles upwards, hence the minus: 2 used of 3 leave 1.
    /// </summary>
    public static void UseBattles(Ledger ledger, Json fleet, Json record) =>
        ledger[fleet, FleetField.battlesLeft].Add(-record.Amount("battleUseCount"), record.Int("old"));

    public static void SetPlayState(Ledger ledger, Json fleet, Json record) =>
        ledger[fleet, FleetField.playState].Set(record.Int("value"), record.Int("old"));
}
