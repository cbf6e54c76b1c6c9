namespace Game;

/// <summary>
/// The velocities with which an agent passes another one: all on one side of a line.
/// Both do half of what it takes, so that neither has to guess.
/// </summary>
internal readonly record struct FreeSide(Vector2 normal, float least)
{
    /// <summary>Seconds in which those that overlap part again.</summary>
    private const float partingTime = 0.5f;

    /// <summary>How much of slowing down goes into turning aside.</summary>
    private const float evasion = 0.5f;

    /// <summary>A distance too small to matter.</summary>
    private const float hair = 0.01f;

    /// <summary>By how much a velocity misses it.</summary>
    internal float Lack(Vector2 velocity) => least - Vector2.Dot(velocity, normal);

    /// <summary>Where the first side is missed by no more than the second; null when that doesn't depend on the velocity.</summary>
    internal static FreeSide? Balance(in FreeSide first, in FreeSide second)
    {
        var normal = first.normal - second.normal;
        var length = normal.length;
        return length > 1e-4f ? new FreeSide(normal / length, (first.least - second.least) / length) : null;
    }

    internal static FreeSide Between(RVO2DController agent, RVO2DController other)
    {
        var velocity = agent.motion;
        var reach = agent.radius + other.radius;
        var (normal, change) = Escape(WayBetween(agent, other), velocity - other.motion, reach, agent.agentTimeHorizon);
        return new FreeSide(normal, Vector2.Dot(velocity, normal) + change * (other.locked ? 1 : 0.5f));
    }

    /// <summary>Two in the very same place count as side by side; else both would flee the same way, and never part.</summary>
    private static Vector2 WayBetween(RVO2DController agent, RVO2DController other) =>
        other.middle != agent.middle ? other.middle - agent.middle : new Vector2(agent.number < other.number ? hair : -hair, 0);

    /// <summary>The shortest change of the velocity between two that keeps them apart; below 0 when there is room left.</summary>
    private static (Vector2 normal, float change) Escape(Vector2 way, Vector2 velocity, float reach, float horizon)
    {
        var distance = way.length;
        if (distance <= reach)
        {
            var apart = -way / distance;
            return (apart, (reach - distance) / partingTime - Vector2.Dot(velocity, apart));
        }
        var side = way.x * velocity.y - way.y * velocity.x >= 0 ? 1 : -1;
        // What leads to a hit within the horizon is a cone with a round tip.
        var fromTip = velocity - way / horizon;
        var ahead = Vector2.Dot(fromTip, way);
        if (ahead < 0 && ahead * ahead > reach * reach * fromTip.lengthSquared)
        {
            // Leaning aside leads past what stands in the way.
            var normal = (fromTip + new Vector2(-fromTip.y, fromTip.x) * (-side * evasion)).normalized;
            return (normal, reach / horizon - Vector2.Dot(fromTip, normal));
        }
        var sin = reach / distance;
        var cos = MathF.Sqrt(1 - sin * sin);
        var axis = way / distance;
        var flank = new Vector2(-axis.y, axis.x) * (cos * side) - axis * sin;
        return (flank, -Vector2.Dot(velocity, flank));
    }
}
