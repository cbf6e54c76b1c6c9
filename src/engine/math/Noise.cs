namespace Orrery;

/// <summary>Smooth random hills over the plane, always the same ones.</summary>
public static class Noise
{
    /// <summary>Perlin noise from 0 to 1; 0.5 on every whole-numbered point.</summary>
    public static float Perlin(Vector2 at)
    {
        var (left, below) = ((int)MathF.Floor(at.x), (int)MathF.Floor(at.y));
        var (x, y) = (at.x - left, at.y - below);
        var (u, v) = (Ease(x), Ease(y));
        var lower = Mix(Slope(left, below, x, y), Slope(left + 1, below, x - 1, y), u);
        var upper = Mix(Slope(left, below + 1, x, y - 1), Slope(left + 1, below + 1, x - 1, y - 1), u);
        return Math.Clamp(0.5f + Mix(lower, upper, v) / MathF.Sqrt(2), 0, 1);
    }

    private static float Ease(float t) => t * t * t * (t * (t * 6 - 15) + 10);
    private static float Mix(float a, float b, float t) => a + (b - a) * t;

    /// <summary>How high the hill of a point is at some way from it.</summary>
    private static float Slope(int column, int row, float x, float y)
    {
        var (sin, cos) = MathF.SinCos(Scatter((uint)column * 0x9E3779B1u ^ (uint)row * 0x85EBCA77u) * (MathF.Tau / uint.MaxValue));
        return cos * x + sin * y;
    }

    private static uint Scatter(uint bits)
    {
        bits = (bits ^ bits >> 15) * 0x2C1B3C6Du;
        bits = (bits ^ bits >> 12) * 0x297A2D39u;
        return bits ^ bits >> 15;
    }
}
