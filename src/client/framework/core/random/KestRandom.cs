namespace Game;

/// <summary>The random numbers of the game's rules, drawn from a choice of generators.</summary>
public static partial class KestRandom
{
    private static readonly RandomSource[] sources = new RandomSource[3];
    private static readonly NormalPair noise = new();
    private static readonly NormalPair polar = new();

    static KestRandom()
    {
        Reset();
        Engine.OnReset(Reset);
    }

    /// <summary>The generator of whole numbers and of <see cref="Value"/>.</summary>
    public static RandomFunction randomFunction { get; set; }

    /// <summary>The generator of ranges with decimals.</summary>
    public static RandomFunction randomFunctionForFloat { get; set; }

    internal static void Reset()
    {
        randomFunction = randomFunctionForFloat = RandomFunction.EngineRandom;
        sources[(int)RandomFunction.EngineRandom] = new RandomSource.OfEngine();
        sources[(int)RandomFunction.HostRandom] = new RandomSource.OfHost(Engine.seed);
        sources[(int)RandomFunction.MersenneTwister] = new RandomSource.OfTwister();
        noise.isKept = polar.isKept = false;
    }

    /// <summary>A whole number from min up to, but not including, max.</summary>
    public static int Range(int min, int max) => sources[(int)randomFunction].Range(min, max);

    public static int RangeInt(int min, int max) => Range(min, max);

    /// <summary>A number between both ends, which are possible too.</summary>
    public static float Range(float min, float max) => sources[(int)randomFunctionForFloat].Range(min, max);

    /// <summary>A number from 0 to 1.</summary>
    public static float Value() => sources[(int)randomFunction].value;

    /// <summary>A point anywhere in a circle.</summary>
    public static Vector2 InCircle(float radius) => EngineRandom.insideUnitCircle * radius;

    /// <summary>A point on a circle, at a whole degree.</summary>
    public static Vector2 OnCircle(float radius) => Angle.Direction(EngineRandom.Range(0, 360)) * radius;

    /// <summary>A normally distributed number; two come from one pair of draws.</summary>
    public static float _GaussianNoise(float mu, float sigma) => noise.Take(DrawNoise) * sigma + mu;

    public static float GaussianDistribution() => DrawPolar().first;

    /// <summary>A normally distributed number around mu.</summary>
    public static float GaussianDistribution(float mu, float sigma) => mu + sigma * GaussianDistribution();

    /// <summary>A normally distributed number; of each pair that is drawn, the second serves the next call.</summary>
    public static float GaussianDistributionFast() => polar.Take(DrawPolar);

    public static float GaussianDistributionFast(float mu, float sigma) => mu + sigma * GaussianDistributionFast();

    private static (float first, float second) DrawNoise()
    {
        float u1, u2;
        do (u1, u2) = (Value(), Value());
        while (u1 <= 0.0001f);
        var radius = MathF.Sqrt(-2 * MathF.Log(u1));
        var (sin, cos) = MathF.SinCos(MathF.Tau * u2);
        return (radius * cos, radius * sin);
    }

    private static (float first, float second) DrawPolar()
    {
        float x, y, s;
        do
        {
            (x, y) = (2 * EngineRandom.value - 1, 2 * EngineRandom.value - 1);
            s = x * x + y * y;
        }
        while (s is < 0.0001f or > 0.9999f);
        var factor = MathF.Sqrt(-2 * MathF.Log(s) / s);
        return (x * factor, y * factor);
    }

    /// <summary>Hands out the two numbers of a pair one after the other.</summary>
    private sealed class NormalPair
    {
        private float second;
        internal bool isKept;

        internal float Take(Func<(float, float)> draw)
        {
            isKept = !isKept;
            if (!isKept) return second;
            (var first, second) = draw();
            return first;
        }
    }
}

/// <summary>The generators that random draws can come from.</summary>
public enum RandomFunction
{
    EngineRandom = 0,
    HostRandom = 1,
    MersenneTwister = 2,
}
