namespace Server;

/// <summary>What tells the two kinds of battles between players apart.</summary>
/// <param name="fleets">The list of a role's document that holds the fleets.</param>
/// <param name="recordEvents">The first word of the events about its records.</param>
/// <param name="record">The field of an answer with one record; with an "s" it holds several.</param>
/// <param name="exposed">An SQL condition on "fleet" that holds while others may attack it.</param>
public sealed record MatchMode(string fleets, string recordEvents, string record, string exposed)
{
    public static MatchMode cruise { get; } =
        new("cruiseFleets", "cruisePVPRecords", "cruisePVPRecord", exposed: $"fleet.value ->> '{FleetField.sailedAt}' <> ''");

    public static MatchMode p5v5 { get; } =
        new("p5v5Fleets", "p5v5Record", "p5v5Record", exposed: $"fleet.value ->> '{FleetField.isPublished}' = 1");

    public static IReadOnlyList<MatchMode> all { get; } = [cruise, p5v5];
}
