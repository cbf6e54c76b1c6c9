namespace Game;

/// <summary>
/// The velocities with which an agent passes another one: all on one side of a line.
/// Both do half of what it takes, so that neither has to guess.
/// </summary>
internal readonly record struct FreeSide(Vector2 normal, float least)
{
    /// <summary>Seconds in which those that overlap part again.</summary>
    private const float partingTime = 0.5f;

    private const int rounds = 8;

    internal static FreeSide Between(RVO2DController agent, RVO2DController other)
    {
        Vector2 velocity = agent.velocity;
        var (normal, change) = Escape(
            other.middle - agent.middle, velocity - (Vector2)other.velocity, agent.radius + other.radius, agent.agentTimeHorizon);
        return new FreeSide(normal, Vector2.Dot(velocity, normal) + change * (other.locked ? 1 : 0.5f));
    }

    /// <summary>The shortest change of the velocity between two that keeps them apart; below 0 when there is room left.</summary>
    private static (Vector2 normal, float change) Escape(Vector2 way, Vector2 velocity, float reach, float horizon)
    {
        var distance = way.length;
        if (distance <= reach)
        {
            // Two in one place have to begin somewhere.
            var apart = distance > 0 ? -way / distance : new Vector2(1, 0);
            return (apart, (reach - distance) / partingTime - Vector2.Dot(velocity, apart));
        }
        // What leads to a hit within the horizon is a cone with a round tip.
        var fromTip = velocity - way / horizon;
        var ahead = Vector2.Dot(fromTip, way);
        if (ahead < 0 && ahead * ahead > reach * reach * fromTip.lengthSquared)
        {
            var length = fromTip.length;
            return (fromTip / length, reach / horizon - length);
        }
        var (sin, cos) = (reach / distance, MathF.Sqrt(1 - reach / distance * (reach / distance)));
        var side = way.x * velocity.y - way.y * velocity.x >= 0 ? 1 : -1;
        var axis = way / distance;
        var normal = new Vector2(-axis.y, axis.x) * (cos * side) - axis * sin;
        return (normal, -Vector2.Dot(velocity, normal));
    }

    /// <summary>The velocity near to the wish that is on all the free sides; in a crowd the best that there is.</summary>
    internal static Vector2 Nearest(Vector2 wish, float maxSpeed, List<FreeSide> limits)
    {
        var velocity = Slowed(wish, maxSpeed);
        for (var round = 0; round < rounds; round++)
        {
            var isFree = true;
            foreach (var (normal, least) in limits)
            {
                var lack = least - Vector2.Dot(velocity, normal);
                if (lack <= 0.001f) continue;
                velocity += normal * lack;
                isFree = false;
            }
            velocity = Slowed(velocity, maxSpeed);
            if (isFree) break;
        }
        return velocity;
    }

    private static Vector2 Slowed(Vector2 velocity, float maxSpeed) =>
        velocity.lengthSquared > maxSpeed * maxSpeed ? velocity.normalized * maxSpeed : velocity;
}
