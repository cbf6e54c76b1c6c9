/*
 * Gives the vector in space with its arithmetic, as a mutable value whose operators return new
 * vectors. Length, distance and normalizing build on lengthSquared, so z counts in all of them. It
 * turns into a Vector2 by itself, which lets world positions flow straight into code for the
 * plane.
 */
namespace Orrery;

/// <summary>A point or direction in space: x to the right, y up, smaller z nearer to the viewer.</summary>
public struct Vector3(float x, float y, float z = 0) : IEquatable<Vector3>
{
    public float x = x;
    public float y = y;
    public float z = z;

    public static Vector3 zero => default;
    public static Vector3 one => new(1, 1, 1);
    public static Vector3 up => new(0, 1, 0);
    public static Vector3 right => new(1, 0, 0);
    public static Vector3 forward => new(0, 0, 1);

    /// <summary>
    /// Enough for comparing lengths, without the cost of a square root.
    /// </summary>
    public readonly float lengthSquared => x * x + y * y + z * z;
    public readonly float length => MathF.Sqrt(lengthSquared);

    /// <summary>The same direction with length 1, or zero where there is no direction.</summary>
    public readonly Vector3 normalized
    {
        get
        {
            var l = length;
            // Too short a vector has no reliable direction and gives zero, which also keeps the
            // division from running into 0 / 0.
            return l > 1e-5f ? new Vector3(x / l, y / l, z / l) : zero;
        }
    }

    public static float Distance(Vector3 a, Vector3 b) => (a - b).length;
    public static float Dot(Vector3 a, Vector3 b) => a.x * b.x + a.y * b.y + a.z * b.z;
    /// <summary>
    /// Clamps t to 0 to 1, so the result stays between a and b.
    /// </summary>
    public static Vector3 Lerp(Vector3 a, Vector3 b, float t) => a + (b - a) * Math.Clamp(t, 0f, 1f);

    public static Vector3 operator +(Vector3 a, Vector3 b) => new(a.x + b.x, a.y + b.y, a.z + b.z);
    public static Vector3 operator -(Vector3 a, Vector3 b) => new(a.x - b.x, a.y - b.y, a.z - b.z);
    public static Vector3 operator -(Vector3 a) => new(-a.x, -a.y, -a.z);
    public static Vector3 operator *(Vector3 a, float s) => new(a.x * s, a.y * s, a.z * s);
    public static Vector3 operator *(float s, Vector3 a) => a * s;
    public static Vector3 operator /(Vector3 a, float s) => new(a.x / s, a.y / s, a.z / s);
    /// <summary>
    /// Compares exactly, z included: two points at the same x and y but different depth are
    /// unequal.
    /// </summary>
    public static bool operator ==(Vector3 a, Vector3 b) => a.x == b.x && a.y == b.y && a.z == b.z;
    public static bool operator !=(Vector3 a, Vector3 b) => !(a == b);
    /// <summary>
    /// Drops z without a cast in the code; going to Vector2 and back leaves z at 0, so a depth that
    /// is still needed must be kept apart.
    /// </summary>
    public static implicit operator Vector2(Vector3 v) => new(v.x, v.y);

    public readonly bool Equals(Vector3 other) => this == other;
    public override readonly bool Equals(object? obj) => obj is Vector3 v && this == v;
    public override readonly int GetHashCode() => HashCode.Combine(x, y, z);
    public override readonly string ToString() => FormattableString.Invariant($"({x:0.###}, {y:0.###}, {z:0.###})");
}
