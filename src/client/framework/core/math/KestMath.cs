namespace Game;

/// <summary>Small vector sums, and angles as mathematics counts them: 0 along +x, counter-clockwise.</summary>
public static class KestMath
{
    public const float angleDiffThresHold = 0.001f;
    public const float floatDiffThresHold = 0.00001f;

    /// <summary>Where parked objects wait unseen.</summary>
    public static readonly Vector2 faraway2D = new(999999, 999999);

    public static Vector3 Z(Vector3 v, float z) => new(v.x, v.y, z);
    public static Vector3 Z0(Vector3 v) => Z(v, 0);

    public static Vector3 AngleToDir(float angel)
    {
        var (sin, cos) = MathF.SinCos(angel * Angle.radians);
        return new(cos, sin);
    }

    public static float DirToAngle(Vector2 dir) => MathF.Atan2(dir.y, dir.x) * Angle.degrees;

    public static float WrapAngle(float a)
    {
        while (a < -180) a += 360;
        while (a > 180) a -= 360;
        return a;
    }
}
