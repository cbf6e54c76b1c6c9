namespace Server;

/// <summary>A fleet that can be attacked, with what matching needs to know of it.</summary>
public sealed record Contender(string roleId, int level, int fleetId, int score);
