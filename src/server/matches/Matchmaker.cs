namespace Server;

/// <summary>Finds an opponent of about the same level and score: another player and a rival by turns, as far as players fit.</summary>
public sealed class Matchmaker(Database database, Roles roles)
{
    private const int levelRange = 10;

    /// <summary>Another player's fleet is at most so many times as strong, or as weak.</summary>
    private const double scoreRange = 1.6;

    /// <summary>Rivals have finished designs, which fight better than a player's of the same score.</summary>
    private const double rivalShare = 0.55;

    /// <summary>A few rare parts swell a player's score beyond his strength, so a rival is at most so many levels ahead of him.</summary>
    private const int rivalLead = 2;

    /// <summary>A search looks at so many roles: all players wait meanwhile, and roles that are left behind stay for good.</summary>
    private const int mostRead = 100;

    /// <summary>To see whether a fleet is sound takes much longer, so no more are tried.</summary>
    private const int mostTried = 20;

    /// <summary>The choice falls on one of so many that fit best, so that it isn't always the same.</summary>
    private const int shortList = 3;

    /// <param name="lastMet">Whom the fleet met last. After a player comes a rival, or two friends would only ever meet each other.</param>
    /// <returns>The snapshot of the opponent's fleet; null when there is nobody.</returns>
    public Json? Find(MatchMode mode, Role seeker, int score, string? lastMet)
    {
        var isPlayersTurn = lastMet is null || Rivals.Find(lastMet) is not null;
        var fitting = isPlayersTurn ? BestPlayers(mode, seeker, score) : [];
        return Draw(fitting.Count > 0 ? fitting : BestRivals(mode, seeker, score), lastMet);
    }

    public static Json? FindRival(MatchMode mode, Role seeker, int score) => Draw(BestRivals(mode, seeker, score));

    /// <summary>The fleets that are sailing, or published; where there are many roles, those of a few by chance.</summary>
    /// <param name="roleId">Only those of this role.</param>
    public List<Contender> Exposed(MatchMode mode, string? roleId = null) => database.Query($"""
        SELECT roles.id, CAST(ifnull(data ->> '$.playerBase.level', 0) AS INTEGER), CAST(ifnull(fleet.value ->> 'id', 0) AS INTEGER),
            CAST(ifnull(fleet.value ->> 'r', 0) AS INTEGER)
        FROM roles, json_each(iif(json_valid(data), data, 'null'), $1) AS fleet
        WHERE roles.rowid IN (SELECT rowid FROM roles WHERE $2 IS NULL OR id = $2 ORDER BY random() LIMIT {mostRead})
            AND fleet.type = 'object' AND {mode.exposed}
        """, row => new Contender(row.GetString(0), row.GetInt32(1), row.GetInt32(2), row.GetInt32(3)), $"$.{mode.fleets}", roleId);

    private List<Json> BestPlayers(MatchMode mode, Role seeker, int score)
    {
        var players = Exposed(mode).Where(other =>
            other.roleId != seeker.id && Math.Abs(other.level - seeker.level) <= levelRange && Mismatch(other, score) <= scoreRange);
        return BestOf(players, roles.Find, mode, score);
    }

    private static List<Json> BestRivals(MatchMode mode, Role seeker, int score)
    {
        var rivals = Rivals.Contenders(mode).Where(rival => rival.level <= seeker.level + rivalLead);
        return BestOf(rivals, id => Rivals.Find(id, seeker), mode, (int)(score * rivalShare));
    }

    private static List<Json> BestOf(IEnumerable<Contender> contenders, Func<string, Role?> open, MatchMode mode, int score) =>
        contenders
            .OrderBy(other => Mismatch(other, score))
            .TakeWhile((other, place) => place == 0 || Mismatch(other, score) <= scoreRange)
            .Take(mostTried)
            .Select(other => open(other.roleId) is { } owner ? FleetSnapshot.Of(owner, mode, other.fleetId) : null)
            .OfType<Json>()
            .Take(shortList)
            .ToList();

    private static Json? Draw(List<Json> fleets, string? lastMet = null)
    {
        var others = fleets.FindAll(fleet => fleet.Text("id") != lastMet);
        var choice = others.Count > 0 ? others : fleets;
        return choice.Count > 0 ? choice[Random.Shared.Next(choice.Count)] : null;
    }

    /// <summary>The greater score divided by the smaller.</summary>
    private static double Mismatch(Contender other, int score) =>
        (double)Math.Max(other.score, score) / Math.Max(Math.Min(other.score, score), 1);
}
