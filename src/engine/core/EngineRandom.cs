namespace Orrery;

/// <summary>The engine's random numbers: the same seed gives the same game.</summary>
public static class EngineRandom
{
    private static Random source = new(Engine.seed);

    static EngineRandom() => Engine.OnReset(() => Seed(Engine.seed));

    public static void Seed(int seed) => source = new Random(seed);

    /// <summary>A number from 0 to 1, both possible.</summary>
    public static float value => (float)source.NextDouble();

    /// <summary>A whole number from min up to, but not including, max; min when they are equal.</summary>
    public static int Range(int min, int max) => min == max ? min : min < max ? source.Next(min, max) : source.Next(max, min) + 1;

    /// <summary>A number between both ends, which are possible too.</summary>
    public static float Range(float min, float max) => min + (max - min) * value;

    public static Vector2 insideUnitCircle
    {
        get
        {
            var radius = MathF.Sqrt(value);
            var (sin, cos) = MathF.SinCos(value * MathF.Tau);
            return new Vector2(cos * radius, sin * radius);
        }
    }

    public static Vector3 insideUnitSphere => onUnitSphere * MathF.Cbrt(value);

    public static Vector3 onUnitSphere
    {
        get
        {
            var z = Range(-1f, 1f);
            var radius = MathF.Sqrt(1 - z * z);
            var (sin, cos) = MathF.SinCos(value * MathF.Tau);
            return new Vector3(cos * radius, sin * radius, z);
        }
    }
}
