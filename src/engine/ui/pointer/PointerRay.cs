using System.Numerics;

namespace Orrery;

/// <summary>All points of the world that lie under one point of the screen.</summary>
internal readonly struct PointerRay
{
    private readonly Vector3 near;
    private readonly Vector3 way;

    /// <param name="camera">None for a canvas that lies on the screen, whose world is counted in pixels.</param>
    internal PointerRay(Vector2 screenPoint, Camera? camera)
    {
        near = camera == null ? screenPoint : camera.ToWorld(new Vector3(screenPoint.x, screenPoint.y, 1));
        way = camera == null ? Vector3.forward : camera.ToWorld(new Vector3(screenPoint.x, screenPoint.y, 2)) - near;
    }

    /// <summary>Where it meets the world at a depth.</summary>
    internal Vector3 At(float z) => way.z == 0 ? near : near + way * ((z - near.z) / way.z);

    /// <summary>Where it meets the plane of an object, in the object's own space.</summary>
    internal Vector2 On(SceneObject target)
    {
        ref readonly var m = ref target.worldMatrix;
        if (m.M13 != 0 || m.M23 != 0) return OnTilted(m);
        var point = At(m.M43);
        var (x, y) = (point.x - m.M41, point.y - m.M42);
        var size = m.M11 * m.M22 - m.M12 * m.M21;
        return size == 0 ? new Vector2(float.NaN, float.NaN) : new Vector2((x * m.M22 - y * m.M21) / size, (y * m.M11 - x * m.M12) / size);
    }

    private Vector2 OnTilted(in Matrix4x4 toWorld)
    {
        if (!Matrix4x4.Invert(toWorld, out var inverse)) return new Vector2(float.NaN, float.NaN);
        var from = System.Numerics.Vector3.Transform(new(near.x, near.y, near.z), inverse);
        var along = System.Numerics.Vector3.TransformNormal(new(way.x, way.y, way.z), inverse);
        var point = from - along * (from.Z / along.Z);
        return new Vector2(point.X, point.Y);
    }
}
