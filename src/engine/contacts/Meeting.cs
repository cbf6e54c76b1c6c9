using nkast.Aether.Physics2D.Collision;
using nkast.Aether.Physics2D.Common;
using Point = nkast.Aether.Physics2D.Common.Vector2;

namespace Orrery;

/// <summary>The place at which two colliders come together first.</summary>
/// <param name="time">The share of the frame's way after which they touch; 0 if they did before.</param>
/// <param name="normal">Points from the second collider to the first.</param>
internal readonly record struct Meeting(float time, Vector2 point, Vector2 normal)
{
    private const float closeEnough = 0.01f;
    private const int mostSteps = 20;

    private static readonly Convex dot = Convex.Circle(0);

    /// <summary>Finds where two colliders touch first on the ways that they have come.</summary>
    internal static bool OnTheWay(Collider first, Collider second, out Meeting earliest)
    {
        if (!Find(first, second, first.motion - second.motion, out earliest)) return false;
        earliest = earliest with { point = earliest.point - (second.motion * (1 - earliest.time)).ToVector() };
        return true;
    }

    /// <summary>Finds whether they touch where they stand.</summary>
    internal static bool Here(Collider first, Collider second, out Meeting meeting) => Find(first, second, Point.Zero, out meeting);

    // Follows the first one on its way as the second one sees it.
    private static bool Find(Collider first, Collider second, Point way, out Meeting earliest)
    {
        earliest = new Meeting(float.MaxValue, default, default);
        foreach (var a in first.pieces)
            foreach (var b in second.pieces)
                if (Find(a, first.pose, b, second.pose, way, out var touch) && touch.time < earliest.time) earliest = touch;
        return earliest.time <= 1;
    }

    // Each step goes as far as the gap allows in the direction in which it closes; that never jumps over the other piece.
    private static bool Find(Convex a, Transform poseA, Convex b, Transform poseB, Point way, out Meeting touch)
    {
        var time = 0f;
        var end = poseA.p;
        for (var step = 0; step < mostSteps; step++)
        {
            poseA.p = end - way * (1 - time);
            var gap = Gap(a, poseA, b, poseB, out var direction, out var point);
            if (gap <= closeEnough)
            {
                touch = new Meeting(time, point.ToVector(), -direction.ToVector());
                return true;
            }
            var closing = Vector2.Dot(way.ToVector(), direction.ToVector());
            if (closing <= 0) break;
            time += gap / closing;
            if (time > 1) break;
        }
        touch = default;
        return false;
    }

    /// <summary>The nearest point of a collider; inside it the point itself, at distance 0.</summary>
    internal static Hit Nearest(Collider collider, Vector2 to)
    {
        var nearest = new Hit(collider, to, default, float.MaxValue);
        var place = new Transform(to.ToPoint(), Complex.One);
        foreach (var piece in collider.pieces)
        {
            var gap = Math.Max(0, Gap(dot, place, piece, collider.pose, out var direction, out var point));
            if (gap < nearest.distance) nearest = new Hit(collider, gap > 0 ? point.ToVector() : to, -direction.ToVector(), gap);
        }
        return nearest;
    }

    /// <summary>The distance between two pieces, the direction from the first to the second, and the second's nearest point.</summary>
    private static float Gap(Convex a, in Transform poseA, Convex b, in Transform poseB, out Point direction, out Point point)
    {
        // Near the origin the numbers are finer.
        var input = new DistanceInput
        {
            ProxyA = a.core,
            TransformA = new Transform(poseA.p - poseB.p, poseA.q),
            ProxyB = b.core,
            TransformB = new Transform(Point.Zero, poseB.q),
        };
        Distance.ComputeDistance(out var result, out _, input);
        direction = result.Distance > closeEnough ? (result.PointB - result.PointA) / result.Distance : Outwards(poseB.p - poseA.p);
        point = result.PointB + poseB.p - direction * b.radius;
        return result.Distance - a.radius - b.radius;
    }

    private static Point Outwards(Point between)
    {
        var length = between.Length();
        return length > 0 ? between / length : new Point(0, -1);
    }
}
