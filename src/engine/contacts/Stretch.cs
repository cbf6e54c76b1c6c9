using System.Numerics;

namespace Orrery;

/// <summary>What an object does to a shape besides moving and turning it: scale, and the skew below turned and scaled parents.</summary>
internal readonly record struct Stretch
{
    private readonly Vector2 x;
    private readonly Vector2 y;

    internal Stretch(in Matrix4x4 world, float sin, float cos)
    {
        x = new Vector2(cos * world.M11 + sin * world.M12, cos * world.M12 - sin * world.M11);
        y = new Vector2(cos * world.M21 + sin * world.M22, cos * world.M22 - sin * world.M21);
    }

    /// <summary>The larger of both scales.</summary>
    internal float most => MathF.Sqrt(Math.Max(x.lengthSquared, y.lengthSquared));

    internal Vector2 Apply(Vector2 point) => x * point.x + y * point.y;

    internal bool IsNear(in Stretch other)
    {
        var allowed = 1e-8f * (x.lengthSquared + y.lengthSquared);
        return (x - other.x).lengthSquared <= allowed && (y - other.y).lengthSquared <= allowed;
    }
}
