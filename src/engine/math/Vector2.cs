/*
 * Gives the plane's vector with its arithmetic, as a mutable value whose operators return new
 * vectors. Length, distance and normalizing build on lengthSquared. It turns into a Vector3 by
 * itself, with z at 0, so it can be passed where a point in space is wanted.
 */
namespace Orrery;

/// <summary>A point or direction in the plane: x to the right, y up.</summary>
public struct Vector2(float x, float y) : IEquatable<Vector2>
{
    public float x = x;
    public float y = y;

    public static Vector2 zero => default;
    public static Vector2 one => new(1, 1);
    public static Vector2 up => new(0, 1);
    public static Vector2 right => new(1, 0);

    /// <summary>
    /// Spares the square root, which is enough for comparing lengths with one another.
    /// </summary>
    public readonly float lengthSquared => x * x + y * y;
    public readonly float length => MathF.Sqrt(lengthSquared);

    /// <summary>The same direction with length 1, or zero where there is no direction.</summary>
    public readonly Vector2 normalized
    {
        get
        {
            var l = length;
            // Below this length a division would blow up rounding errors or divide by zero, so
            // callers get zero and must not count on length 1.
            return l > 1e-5f ? new Vector2(x / l, y / l) : zero;
        }
    }

    public static float Distance(Vector2 a, Vector2 b) => (a - b).length;
    public static float Dot(Vector2 a, Vector2 b) => a.x * b.x + a.y * b.y;
    /// <summary>
    /// Clamps t, so 1.5 gives b and no point beyond it.
    /// </summary>
    public static Vector2 Lerp(Vector2 a, Vector2 b, float t) => a + (b - a) * Math.Clamp(t, 0f, 1f);

    public static Vector2 operator +(Vector2 a, Vector2 b) => new(a.x + b.x, a.y + b.y);
    public static Vector2 operator -(Vector2 a, Vector2 b) => new(a.x - b.x, a.y - b.y);
    public static Vector2 operator -(Vector2 a) => new(-a.x, -a.y);
    public static Vector2 operator *(Vector2 a, float s) => new(a.x * s, a.y * s);
    public static Vector2 operator *(float s, Vector2 a) => a * s;
    public static Vector2 operator /(Vector2 a, float s) => new(a.x / s, a.y / s);
    /// <summary>
    /// Compares exactly, without tolerance: results that differ by a rounding error are unequal.
    /// </summary>
    public static bool operator ==(Vector2 a, Vector2 b) => a.x == b.x && a.y == b.y;
    public static bool operator !=(Vector2 a, Vector2 b) => !(a == b);
    public static implicit operator Vector3(Vector2 v) => new(v.x, v.y, 0);

    public readonly bool Equals(Vector2 other) => this == other;
    public override readonly bool Equals(object? obj) => obj is Vector2 v && this == v;
    public override readonly int GetHashCode() => HashCode.Combine(x, y);
    public override readonly string ToString() => FormattableString.Invariant($"({x:0.###}, {y:0.###})");
}
