using Point = nkast.Aether.Physics2D.Common.Vector2;

namespace Orrery;

/// <summary>Carries points to the collision library and back.</summary>
internal static class Plane
{
    internal static Point ToPoint(this Vector2 v) => new(v.x, v.y);
    internal static Point ToPoint(this Vector3 v) => new(v.x, v.y);
    internal static Vector2 ToVector(this Point p) => new(p.X, p.Y);
}
