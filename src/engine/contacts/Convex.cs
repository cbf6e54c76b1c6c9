/*
 * Wraps a library shape, a circle around its origin or a polygon, and tests it against rays and
 * turned boxes or encloses it in an upright box. The caller passes the pose each time, as no place
 * is kept here. Meeting measures gaps between the cores and takes the radii off itself.
 */
using nkast.Aether.Physics2D.Collision;
using nkast.Aether.Physics2D.Collision.Shapes;
using nkast.Aether.Physics2D.Common;
using Point = nkast.Aether.Physics2D.Common.Vector2;

namespace Orrery;

/// <summary>A piece of a collider without hollows: a polygon, or a point that is made round by its radius.</summary>
internal sealed class Convex
{
    private readonly Shape shape;

    internal readonly DistanceProxy core;

    internal float radius { get; private set; }

    private Convex(Shape shape) => (this.shape, core) = (shape, new DistanceProxy(shape, 0));

    internal static Convex Circle(float radius) => new(new CircleShape(radius, 0)) { radius = radius };

    internal static Convex Polygon(Vertices corners) => new(new PolygonShape(corners, 0));

    /// <summary>
    /// Both change together: the shape's own radius serves rays and point tests, the other one
    /// boxes and gaps.
    /// </summary>
    internal void SetRadius(float value) => shape.Radius = radius = value;

    /// <summary>Where a ray enters, as a share of its way; the library itself misses a shape that holds the start.</summary>
    internal bool Meets(ref Transform pose, ref RayCastInput ray, out RayCastOutput entry)
    {
        if (!shape.TestPoint(ref pose, ref ray.Point1)) return shape.RayCast(out entry, ref ray, ref pose, 0);
        // A start inside counts as entry at share 0, the default Fraction. A ray from (0, 0) to
        // (10, 0) gets the normal (-1, 0); it needs some length for that.
        var back = ray.Point1 - ray.Point2;
        back.Normalize();
        entry = new RayCastOutput { Normal = back };
        return true;
    }

    /// <summary>Whether a box around the origin of its own pose touches the piece.</summary>
    internal bool Overlaps(ref Transform pose, ref Transform boxPose, Vector2 half)
    {
        if (shape is not PolygonShape polygon)
        {
            var at = Transform.Divide(pose.p, ref boxPose);
            // How far the centre lies past the box on each axis: half (2, 1) and centre (5, -5)
            // give (3, 4), so a radius of 5 just touches.
            var outside = new Vector2(Math.Max(0, Math.Abs(at.X) - half.x), Math.Max(0, Math.Abs(at.Y) - half.y));
            return outside.lengthSquared <= radius * radius;
        }
        // Seen from its own pose the box is upright around the origin. Convex shapes that are
        // apart have a side of one of them between them, so the box's axes and the polygon's
        // normals are enough.
        var inBox = Transform.Divide(ref pose, ref boxPose);
        return !IsBeside(polygon, ref inBox, half) && !HasSideBeyond(polygon, ref inBox, half);
    }

    private static bool IsBeside(PolygonShape polygon, ref Transform pose, Vector2 half)
    {
        // Starts inside out, so that the first corner sets all four bounds.
        var box = new AABB(new Point(float.MaxValue), new Point(float.MinValue));
        foreach (var corner in polygon.Vertices) Enclose(Transform.Multiply(corner, ref pose), 0, ref box);
        return box.LowerBound.X > half.x || box.LowerBound.Y > half.y || box.UpperBound.X < -half.x || box.UpperBound.Y < -half.y;
    }

    private static bool HasSideBeyond(PolygonShape polygon, ref Transform pose, Vector2 half)
    {
        for (var i = 0; i < polygon.Vertices.Count; i++)
        {
            // With half (1, 1) and normal (0.6, 0.8) the box reaches 1.4 either way along the
            // normal, so a side at -2 has the whole box outside it.
            var normal = Complex.Multiply(polygon.Normals[i], ref pose.q);
            var corner = Transform.Multiply(polygon.Vertices[i], ref pose);
            if (Vector2.Dot(normal.ToVector(), corner.ToVector()) < -(half.x * Math.Abs(normal.X) + half.y * Math.Abs(normal.Y)))
                return true;
        }
        return false;
    }

    /// <summary>Widens a box until it holds the piece.</summary>
    internal void Enclose(ref Transform pose, ref AABB box)
    {
        if (shape is not PolygonShape polygon)
        {
            Enclose(pose.p, radius, ref box);
            return;
        }
        foreach (var corner in polygon.Vertices) Enclose(Transform.Multiply(corner, ref pose), 0, ref box);
    }

    private static void Enclose(Point point, float around, ref AABB box)
    {
        box.LowerBound = new Point(Math.Min(box.LowerBound.X, point.X - around), Math.Min(box.LowerBound.Y, point.Y - around));
        box.UpperBound = new Point(Math.Max(box.UpperBound.X, point.X + around), Math.Max(box.UpperBound.Y, point.Y + around));
    }
}
