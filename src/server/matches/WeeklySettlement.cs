using static Game.KestJSONObjectReader;

namespace Server;

/// <summary>Ends a role's week of cruises and attacks: all fleets come home, and their tallies begin anew.</summary>
/// <remarks>The game does the same to its mirror when it is told, so a week ends only in the answer to its question.</remarks>
public static class WeeklySettlement
{
    /// <summary>The field of a role's document that says when his last week was settled.</summary>
    public const string settledAt = "weekSettledTS";

    private const string runsUntil = "weekSettlingTS";

    /// <summary>The screens of both modes are closed for so long, in which the game's last pushes arrive.</summary>
    private static readonly TimeSpan duration = TimeSpan.FromSeconds(5);

    private static readonly TimeSpan mondayMorning = TimeSpan.FromHours(5);

    public static void AddTo(GameEvents events) => events.On("serverState.get", Tell);

    private static void Tell(GameCall call)
    {
        var data = call.role.data;
        var now = DateTime.Now;
        var isDue = data.PastTime(settledAt, now) < StartOfWeek(now);
        if (isDue) Settle(call.role, now);
        var left = ReadDateTimeTS(data, runsUntil) - now;
        call.answer.Add("weekEnded", isDue);
        // More than the whole duration is left after the clock has been ahead.
        call.answer.Add("weekGenericSettle", left > TimeSpan.Zero && left <= duration);
    }

    private static DateTime StartOfWeek(DateTime now) => (now - mondayMorning).GetLastMondayDate().Date + mondayMorning;

    private static void Settle(Role role, DateTime now)
    {
        role.data.Set(settledAt, now.ToTimestamp());
        role.data.Set(runsUntil, (now + duration).ToTimestamp());
        role.data.Set("cruiseEnemies", Json.Array());
        foreach (var fleet in role.List(MatchMode.p5v5.fleets)) ClearBattles(fleet);
        foreach (var fleet in role.List(MatchMode.cruise.fleets))
        {
            ClearBattles(fleet);
            BringHome(fleet);
        }
    }

    private static void ClearBattles(Json fleet)
    {
        fleet.Set(FleetField.battlesLeft, 0);
        fleet.Set(FleetField.playState, 0);
        fleet.Set(FleetField.refilledAt, "");
    }

    private static void BringHome(Json cruiseFleet)
    {
        cruiseFleet.Set(FleetField.winPoints, 0);
        cruiseFleet.Set(FleetField.wins, 0);
        cruiseFleet.Set(FleetField.sailCount, 0);
        cruiseFleet.Set(FleetField.sailedAt, "");
    }
}
