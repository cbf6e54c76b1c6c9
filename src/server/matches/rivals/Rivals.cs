namespace Server;

/// <summary>The ladder of computer-made players in "Rivals.json", who see to it that a player alone has opponents.</summary>
public static class Rivals
{
    private const string mark = " [AI]";

    /// <summary>Each has one fleet on a cruise and one published, and is never stored.</summary>
    public static IReadOnlyList<Role> ladder { get; } = [.. Json.Parse(BuiltIn.Text("Rivals.json")).items.Select(Build)];

    public static Role? Find(string id) => ladder.FirstOrDefault(rival => rival.id == id);

    /// <summary>The rival as a player sees him: he and his ships are named in the player's language.</summary>
    public static Role? Find(string id, Role seenBy)
    {
        if (Find(id) is not { } rival) return null;
        var data = rival.data.Clone();
        data.Set("nickName", Names.In(seenBy.language, rival.nickName[..^mark.Length]) + mark);
        foreach (var design in data.Items("customUnits")) design.Set("nickName", Names.In(seenBy.language, design.Text("nickName")));
        return rival with { data = data };
    }

    public static IEnumerable<Contender> Contenders(MatchMode mode) =>
        ladder.Select(rival =>
            new Contender(rival.id, rival.level, RivalBuilder.fleetId, rival.List(mode.fleets)[0].Int(FleetField.score)));

    private static Role Build(Json rung, int place) =>
        new($"rival-{place + 1}", gid: "", new RivalBuilder(rung).Build(rung.Text("name") + mark));
}
