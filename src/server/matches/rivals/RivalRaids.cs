using static Game.KestJSONObjectReader;

namespace Server;

/// <summary>Makes up the attacks that rivals have flown against a player's fleets since he was last seen.</summary>
public sealed class RivalRaids(Matchmaker matchmaker, MatchRecords records)
{
    /// <summary>The field of a role's document that says up to when his raids are made up.</summary>
    public const string reckonedUntil = "raidsUntilTS";

    /// <summary>However long a player was away.</summary>
    private const int mostRaids = 4;

    private static readonly TimeSpan interval = TimeSpan.FromHours(4);

    /// <summary>In each mode, one exposed fleet is attacked at some moment of every interval.</summary>
    public void CatchUp(Role role)
    {
        var now = DateTime.Now;
        var away = now - role.data.PastTime(reckonedUntil, now);
        var raids = (int)Math.Min(away / interval, mostRaids);
        if (raids < 1) return;
        role.data.Set(reckonedUntil, now.ToTimestamp());
        foreach (var mode in MatchMode.all)
        {
            var fleets = matchmaker.Exposed(mode, role.id);
            if (fleets.Count == 0) continue;
            for (var intervalsAgo = raids; intervalsAgo > 0; intervalsAgo--)
            {
                var target = fleets[Random.Shared.Next(fleets.Count)];
                var time = now - interval * (intervalsAgo - Random.Shared.NextDouble());
                Raid(mode, role, target, time);
            }
        }
    }

    private void Raid(MatchMode mode, Role role, Contender target, DateTime time)
    {
        if (FleetSnapshot.Of(role, mode, target.fleetId) is not { } defender) return;
        var sailedAt = ReadDateTimeTS(role.Entry(mode.fleets, target.fleetId), FleetField.sailedAt);
        if (time < sailedAt) return;
        if (Matchmaker.FindRival(mode, role, target.score) is not { } attacker) return;
        var rival = Rivals.Contenders(mode).First(contender => contender.roleId == attacker.Text("id"));
        var battle = records.Open(mode, attacker, defender, time);
        records.Close(battle, rival.roleId, hasWon: Beats(rival.score, target.score));
    }

    /// <summary>Of two fleets, the one with twice the score wins four battles in five.</summary>
    private static bool Beats(double score, double other) => Random.Shared.NextDouble() * (score * score + other * other) < score * score;
}
