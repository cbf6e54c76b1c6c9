namespace Game;

/// <summary>A line that begins at a point and runs on in one direction.</summary>
public readonly record struct Ray2D(Vector2 origin, Vector2 direction);

/// <summary>Lines, rays and circles in the plane.</summary>
public static class KestMath2D
{
    /// <summary>True when the circle lies ahead of the ray and the ray's line meets it; the direction must have length 1.</summary>
    public static bool RayIntersectionCircle(Vector2 point, Vector2 dir, Vector2 orign, float radius)
    {
        var v = orign - point;
        return MathF.Abs(Cross(dir, v)) <= radius && Vector2.Dot(dir, v) > 0;
    }

    /// <summary>How far a point is from the endless line through l1 and l2.</summary>
    public static float DistancePointToLine(Vector2 l1, Vector2 l2, Vector2 point) =>
        MathF.Abs(Cross(l2 - l1, l2 - point)) / (l2 - l1).length;

    public static float DistancePointToLine2(Vector2 l1, Vector2 l2, Vector2 point) => DistancePointToLine(l1, l2, point);

    /// <summary>Where two lines cross: 1 on both segments, -1 elsewhere, 0 when they don't.</summary>
    public static int LineIntersection(Vector2 l1, Vector2 l2, Vector2 m1, Vector2 m2, out Vector2 intersection)
    {
        intersection = Vector2.zero;
        var (l, m) = (l2 - l1, m2 - m1);
        var determinant = Cross(l, m);
        if (Span(m) == 0 || Span(l) < KestMath.floatDiffThresHold || determinant == 0) return 0;
        var (alongL, alongM) = (Cross(m1 - l1, m) / determinant, Cross(m1 - l1, l) / determinant);
        intersection = l1 + l * alongL;
        return alongL is >= 0 and <= 1 && alongM is >= 0 and <= 1 ? 1 : -1;
    }

    /// <summary>The rays from a point that touch a circle: none from inside, one on it, two from outside.</summary>
    public static List<Ray2D> TangentLineToCircleThroughPoint(Vector2 p, float radius, Vector2 center)
    {
        var toCenter = center - p;
        var distance = toCenter.length;
        if (distance < radius) return [];
        if (distance == radius) return [new(p, new Vector2(toCenter.y, -toCenter.x).normalized)];
        var turn = MathF.Asin(radius / distance) * Angle.degrees;
        var direct = toCenter.normalized;
        return [new(p, KestDir2D.Rotate(direct, turn)), new(p, KestDir2D.Rotate(direct, -turn))];
    }

    private static float Cross(Vector2 a, Vector2 b) => a.x * b.y - a.y * b.x;

    private static float Span(Vector2 v) => MathF.Abs(v.x) + MathF.Abs(v.y);
}
