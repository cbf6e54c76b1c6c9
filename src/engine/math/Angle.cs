namespace Orrery;

/// <summary>Headings in degrees: 0 points along +y, positive turns counter-clockwise.</summary>
public static class Angle
{
    public const float degrees = 180f / MathF.PI;
    public const float radians = MathF.PI / 180f;

    /// <summary>The heading of a direction, in (-180, 180].</summary>
    public static float Of(Vector2 direction)
    {
        var angle = -MathF.Atan2(direction.x, direction.y) * degrees;
        return angle <= -180f ? 180f : angle;
    }

    public static Vector2 Direction(float heading)
    {
        var (sin, cos) = MathF.SinCos(heading * radians);
        return new Vector2(-sin, cos);
    }

    /// <summary>The turn that leads from one heading to another on the short way, in (-180, 180].</summary>
    public static float Between(float from, float to)
    {
        var turn = (to - from) % 360f;
        if (turn > 180f) return turn - 360f;
        return turn <= -180f ? turn + 360f : turn;
    }
}
