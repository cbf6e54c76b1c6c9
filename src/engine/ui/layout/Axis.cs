namespace Orrery;

/// <summary>Lets layouts treat width and height alike: axis 0 is x, axis 1 is y.</summary>
internal static class Axis
{
    internal static float Along(this Vector2 v, int axis) => axis == 0 ? v.x : v.y;
    internal static Vector2 With(this Vector2 v, int axis, float value) => axis == 0 ? new Vector2(value, v.y) : new Vector2(v.x, value);
}
