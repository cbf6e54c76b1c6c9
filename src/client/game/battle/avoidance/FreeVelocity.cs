namespace Game;

/// <summary>Finds the velocity nearest to a wish that lies on all free sides, or in a crowd the one that is least wrong.</summary>
internal sealed class FreeVelocity
{
    private readonly List<FreeSide> balanced = new(16);

    internal Vector2 Find(Vector2 wish, float maxSpeed, List<FreeSide> sides)
    {
        var velocity = wish.lengthSquared > maxSpeed * maxSpeed ? wish.normalized * maxSpeed : wish;
        var failed = Approach(sides, maxSpeed, wish, isDirection: false, ref velocity);
        if (failed < sides.Count) Yield(sides, failed, maxSpeed, ref velocity);
        return velocity;
    }

    /// <summary>
    /// Goes through the sides and moves the velocity onto the edge of each that it misses; returns the first that can't be kept.
    /// </summary>
    private static int Approach(List<FreeSide> sides, float maxSpeed, Vector2 aim, bool isDirection, ref Vector2 velocity)
    {
        for (var i = 0; i < sides.Count; i++)
        {
            if (sides[i].Lack(velocity) <= 0) continue;
            if (!FindOnEdge(sides, i, maxSpeed, aim, isDirection, ref velocity)) return i;
        }
        return sides.Count;
    }

    /// <summary>The best place on the edge of one side that keeps to all before it.</summary>
    private static bool FindOnEdge(List<FreeSide> sides, int i, float maxSpeed, Vector2 aim, bool isDirection, ref Vector2 velocity)
    {
        var (normal, least) = sides[i];
        var room = maxSpeed * maxSpeed - least * least;
        if (room < 0) return false;
        var foot = normal * least;
        var along = new Vector2(normal.y, -normal.x);
        var (from, to) = (-MathF.Sqrt(room), MathF.Sqrt(room));
        for (var k = 0; k < i; k++)
        {
            var slope = Vector2.Dot(sides[k].normal, along);
            var lack = sides[k].Lack(foot);
            if (MathF.Abs(slope) < 1e-5f)
            {
                if (lack > 0) return false;
                continue;
            }
            if (slope > 0) from = MathF.Max(from, lack / slope);
            else to = MathF.Min(to, lack / slope);
            if (from > to) return false;
        }
        if (isDirection) velocity = foot + along * (Vector2.Dot(aim, along) > 0 ? to : from);
        else velocity = foot + along * Math.Clamp(Vector2.Dot(aim - foot, along), from, to);
        return true;
    }

    /// <summary>Where not all sides can be kept, none is missed by more than the others.</summary>
    private void Yield(List<FreeSide> sides, int first, float maxSpeed, ref Vector2 velocity)
    {
        var worst = 0f;
        for (var i = first; i < sides.Count; i++)
        {
            var side = sides[i];
            if (side.Lack(velocity) <= worst) continue;
            balanced.Clear();
            for (var k = 0; k < i; k++)
                if (FreeSide.Balance(sides[k], side) is { } even) balanced.Add(even);
            var best = side.normal * maxSpeed;
            if (Approach(balanced, maxSpeed, side.normal, isDirection: true, ref best) == balanced.Count) velocity = best;
            worst = side.Lack(velocity);
        }
    }
}
