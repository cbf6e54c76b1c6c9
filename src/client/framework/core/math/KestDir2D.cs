using Heading = Orrery.Angle;

namespace Game;

/// <summary>Headings on the battle plane, in degrees: 0 along +y, counter-clockwise; and turning towards a target.</summary>
public static class KestDir2D
{
    private const float same = 0.001f;
    private const float exact = 0.00001f;
    private const float almostSame = 5;

    public static Vector2 AngleToDir(float angel) => Heading.Direction(angel);
    public static float DirToAngle(Vector2 dir) => Heading.Of(dir);
    public static Vector3 DirToEulerAnglesVector(Vector2 dstDir) => new(0, 0, DirToAngle(dstDir));

    /// <summary>True also when there is no direction to compare.</summary>
    public static bool IsSameDir(Vector2 dir1, Vector2 dir2) => CalAngle(dir1, dir2) < same;

    public static bool IsAlmostSameDir(Vector2 dir1, Vector2 dir2) => CalAngle(dir1, dir2) < almostSame;

    /// <summary>Compares with a heading in (-180, 180]; a full turn apart is not the same.</summary>
    public static bool IsSameDir(Vector2 dir, float a) => MathF.Abs(a - DirToAngle(dir)) < same;

    /// <summary>The size of the turn between a direction and a heading, up to 180.</summary>
    public static float CalAngle(Vector2 dir, float a) => MathF.Abs(Heading.Between(DirToAngle(dir), a));

    public static float Angle(Vector2 dir, float a) => CalAngle(dir, a);

    /// <summary>The size of the turn between two directions, up to 180; 0 without a direction.</summary>
    public static float CalAngle(Vector2 dir1, Vector2 dir2)
    {
        // The cosine alone is too flat near 0: it would put a direction a hundredth of a degree from itself.
        var dot = (double)dir1.x * dir2.x + (double)dir1.y * dir2.y;
        var cross = Math.Abs((double)dir1.x * dir2.y - (double)dir1.y * dir2.x);
        return double.Hypot(dot, cross) < 1e-15 ? 0 : (float)double.RadiansToDegrees(Math.Atan2(cross, dot));
    }

    public static float CalAngle2(Vector2 dir1, Vector2 dir2) => CalAngle(dir1, dir2);

    /// <summary>The turn from one direction to another, counter-clockwise positive, in (-180, 180].</summary>
    public static float Angle(Vector2 dir1, Vector2 dir2) => Heading.Between(DirToAngle(dir1), DirToAngle(dir2));

    /// <summary>True when the second direction lies clockwise of the first.</summary>
    public static bool AtLeftOrRight(Vector2 dir1, Vector2 dir2) => Angle(dir1, dir2) < 0;

    /// <summary>Turns a vector counter-clockwise by an angle.</summary>
    public static Vector2 Rotate(Vector2 v, float d)
    {
        var (sin, cos) = MathF.SinCos(d * Heading.radians);
        return new(v.x * cos - v.y * sin, v.x * sin + v.y * cos);
    }

    /// <summary>A quarter turn: counter-clockwise when dir is above 0, else clockwise.</summary>
    public static Vector2 Rotate90(Vector2 v, float dir) => dir > 0 ? new(-v.y, v.x) : new(v.y, -v.x);

    public static float DistanceSqr(Vector2 p1, Vector2 p2) => (p1 - p2).lengthSquared;
    public static bool DistanceLessThan(Vector2 p1, Vector2 p2, float v) => DistanceSqr(p1, p2) < v * v;

    /// <summary>Turns an angle towards a direction; true in the first call that finds it there already.</summary>
    public static bool RotateToDir(Vector2 dstDir, ref float angle, float rotateSpeed)
    {
        if (CalAngle(dstDir, angle) < same) return true;
        angle = Step(angle, DirToAngle(dstDir), Time.step * rotateSpeed);
        return false;
    }

    /// <summary>Turns an object towards a direction; true when it has arrived, as in all the following.</summary>
    public static bool RotateToDir(Vector2 dstDir, SceneObject t, float rotateSpeed) =>
        Turn(t, DirToAngle(dstDir), Time.step * rotateSpeed, same);

    public static bool RotateToDir(float dstAngle, SceneObject t, float rotateSpeed) => Turn(t, dstAngle, Time.step * rotateSpeed, exact);
    public static bool RotateToDir(Vector2 dstDir, float maxRotate, ref float angle) =>
        Turn(ref angle, DirToAngle(dstDir), maxRotate, same);
    public static bool RotateToDir(Vector2 dstDir, float maxRotate, SceneObject t) => Turn(t, DirToAngle(dstDir), maxRotate, same);
    public static bool RotateToAngle(float dstAngle, float maxRotate, ref float angle) => Turn(ref angle, dstAngle, maxRotate, exact);
    public static bool RotateToAngle(float dstAngle, float maxRotate, SceneObject t) => Turn(t, dstAngle, maxRotate, exact);

    /// <summary>Tells too whether the way there was counter-clockwise.</summary>
    public static bool RotateToDir2(Vector2 dstDir, SceneObject t, float rotateSpeed, out bool leftOrRight) =>
        RotateToDir2(dstDir, Time.step * rotateSpeed, t, out leftOrRight);

    public static bool RotateToDir2(Vector2 dstDir, float maxRotate, SceneObject t, out bool leftOrRight)
    {
        var angle = t.angle - MathF.Floor(t.angle / 360) * 360;
        leftOrRight = Heading.Between(angle, DirToAngle(dstDir)) > 0;
        var isThere = Turn(ref angle, DirToAngle(dstDir), maxRotate, same);
        t.angle = angle;
        return isThere;
    }

    private static bool Turn(SceneObject t, float target, float step, float tolerance)
    {
        var angle = t.angle;
        var isThere = Turn(ref angle, target, step, tolerance);
        t.angle = angle;
        return isThere;
    }

    private static bool Turn(ref float angle, float target, float step, float tolerance)
    {
        angle = Step(angle, target, step);
        return MathF.Abs(Heading.Between(angle, target)) < tolerance;
    }

    /// <summary>Ends exactly at the target, however the angle before was written.</summary>
    private static float Step(float current, float target, float step)
    {
        var turn = Heading.Between(current, target);
        return MathF.Abs(turn) < step ? target : current + MathF.CopySign(step, turn);
    }
}
