using Numbers = System.Numerics.Vector4;

namespace Orrery;

/// <summary>Turns what a tween can change into plain numbers.</summary>
internal static class NumbersOf
{
    internal static Numbers ToNumbers(this Vector3 v) => new(v.x, v.y, v.z, 0);
    internal static Numbers ToNumbers(this Color c) => new(c.r, c.g, c.b, c.a);
}
