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
        role.data.Ensure(reckonedUntil, now.ToTimestamp());
        var raids = (int)Math.Min((now - KestJSONObjectReader.ReadDateTimeTS(role.data, reckonedUntil)) / interval, mostRaids);
        if (raids < 1) return;
        role.data.Set(reckonedUntil, now.ToTimestamp());
        foreach (var mode in MatchMode.all)
        {
            var fleets = matchmaker.Exposed(mode, role.id);
            for (var raid = raids; raid > 0 && fleets.Count > 0; raid--)
                Raid(mode, role, fleets[Random.Shared.Next(fleets.Count)], now - interval * (raid - Random.Shared.NextDouble()));
        }
    }

    private void Raid(MatchMode mode, Role role, Contender target, DateTime time)
    {
        if (FleetSnapshot.Of(role, mode, target.fleetId) is not { } defender) return;
        if (time < KestJSONObjectReader.ReadDateTimeTS(role.data[mode.fleets]!.Entry(target.fleetId), "a")) return;
        if (Matchmaker.FindRival(mode, role, target.score) is not { } attacker) return;
        var rival = Rivals.Contenders(mode).First(contender => contender.roleId == attacker.Text("id"));
        records.Close(records.Open(mode, attacker, defender, time), rival.roleId, hasWon: Beats(rival.score, target.score));
    }

    /// <summary>Of two fleets, the one with twice the score wins four battles in five.</summary>
    private static bool Beats(double score, double other) => Random.Shared.NextDouble() * (score * score + other * other) < score * score;
}
