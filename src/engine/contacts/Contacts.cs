using System.Runtime.InteropServices;
using nkast.Aether.Physics2D.Collision;
using nkast.Aether.Physics2D.Common;

namespace Orrery;

/// <summary>Answers queries about the space, and says which layers notice each other.</summary>
public static class Contacts
{
    /// <summary>The mask that takes in every layer.</summary>
    public const int allLayers = ~0;

    /// <summary>Longer rays would lose exactness and reach nothing more.</summary>
    private const float longestRay = 1e6f;

    private static readonly List<Collider> near = [];
    private static readonly List<Hit> hits = [];

    private static readonly Comparison<Hit> inTurn = (a, b) => a.collider.turn - b.collider.turn;
    private static readonly Comparison<Hit> nearestFirst = (a, b) => a.distance == b.distance
        ? inTurn(a, b)
        : a.distance.CompareTo(b.distance);

    /// <summary>Says whether colliders on two layers notice each other; at first no layers do.</summary>
    public static void SetMeeting(int layerA, int layerB, bool meet)
    {
        LayerSpace.Of(layerA).SetMeeting(layerB, meet);
        LayerSpace.Of(layerB).SetMeeting(layerA, meet);
    }

    public static bool Meet(int layerA, int layerB) => (LayerSpace.Of(layerA).meets & 1 << layerB) != 0;

    /// <summary>Fills the buffer with what a ray runs into, nearest first, and returns how many there are.</summary>
    public static int Ray(Vector2 from, Vector2 direction, float length, int mask, Span<Hit> into)
    {
        direction = direction.normalized;
        length = Math.Min(length, longestRay);
        if (direction == Vector2.zero || length <= 0) return Point(from, mask, into);
        var ray = new RayCastInput { Point1 = from.ToPoint(), Point2 = (from + direction * length).ToPoint(), MaxFraction = 1 };
        LayerSpace.Find(ray, mask, near);
        foreach (var collider in near)
            if (collider.Meets(ref ray, out var share, out var normal))
                hits.Add(new Hit(collider, from + direction * (length * share), normal, length * share));
        return HandOver(into, nearestFirst);
    }

    /// <summary>Fills the buffer with all colliders around a point, in the order in which they were enabled.</summary>
    public static int Point(Vector2 at, int mask, Span<Hit> into) => Circle(at, 0, mask, into);

    /// <summary>Fills the buffer with all colliders that a circle touches, in the order in which they were enabled.</summary>
    public static int Circle(Vector2 center, float radius, int mask, Span<Hit> into)
    {
        LayerSpace.Find(new AABB(center.ToPoint(), radius * 2, radius * 2), mask, near);
        foreach (var collider in near)
            if (Meeting.Nearest(collider, center) is var hit && hit.distance <= radius) hits.Add(hit);
        return HandOver(into, inTurn);
    }

    /// <summary>Fills the buffer with all colliders that a turned box touches, in the order in which they were enabled.</summary>
    public static int Box(Vector2 center, Vector2 size, float angle, int mask, Span<Hit> into)
    {
        var pose = new Transform(center.ToPoint(), angle * Angle.radians);
        var half = size * 0.5f;
        var (sin, cos) = (Math.Abs(pose.q.i), Math.Abs(pose.q.R));
        LayerSpace.Find(new AABB(pose.p, cos * size.x + sin * size.y, sin * size.x + cos * size.y), mask, near);
        foreach (var collider in near)
            if (collider.Overlaps(pose, half)) hits.Add(Meeting.Nearest(collider, center));
        return HandOver(into, inTurn);
    }

    private static int HandOver(Span<Hit> into, Comparison<Hit> order)
    {
        hits.Sort(order);
        var count = Math.Min(hits.Count, into.Length);
        CollectionsMarshal.AsSpan(hits)[..count].CopyTo(into);
        near.Clear();
        hits.Clear();
        return count;
    }
}
