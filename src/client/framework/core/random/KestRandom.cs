namespace Game;

/// <summary>The random numbers of the game's rules, drawn from a choice of generators.</summary>
public static class KestRandom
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

    /// <summary>The numbers from 0 to count - 1 in random order.</summary>
    public static int[] CreateDisorderNumberArray(int count)
    {
        var used = new bool[count];
        var order = new int[count];
        for (var i = 0; i < count; i++) order[i] = LoopPick(used);
        return order;
    }

    /// <summary>Puts the elements of an array in random order.</summary>
    public static void Shuffle<T>(T[] array)
    {
        for (var last = array.Length - 1; last > 0; last--)
        {
            var other = Range(0, last + 1);
            (array[last], array[other]) = (array[other], array[last]);
        }
    }

    /// <summary>The same elements in random order; the given array stays as it is.</summary>
    public static T[] ArrayDisorder<T>(T[] array) => Array.ConvertAll(CreateDisorderNumberArray(array.Length), i => array[i]);

    public static List<T> ArrayDisorder<T>(List<T> array) => [.. CreateDisorderNumberArray(array.Count).Select(i => array[i])];

    /// <summary>Takes a free slot and marks it; -1 when none is free.</summary>
    public static int LoopPick(bool[] seleted) => LoopPick(seleted, 0, seleted.Length - 1);

    /// <summary>Takes a free slot from min to max, both included.</summary>
    public static int LoopPick(bool[] seleted, int min, int max)
    {
        if (max < min) return -1;
        var at = Range(min, max + 1);
        if (seleted[at]) at = Range(min, max + 1);
        for (var remaining = max - min + 1; seleted[at]; remaining--)
        {
            if (remaining < 1) return -1;
            at = at == max ? min : at + 1;
        }
        seleted[at] = true;
        return at;
    }

    /// <summary>True for the first of two equally likely choices.</summary>
    public static bool ChooseInTwo() => ChooseInTwo(0.5f);

    public static bool ChooseInTwo(float probOnFirst) => Range(0f, 1f) < probOnFirst;
    public static bool ChooseInTwo(float probOnFirst, float probOnSecond) => Range(0, probOnFirst + probOnSecond) < probOnFirst;
    public static bool ChooseInTwo(int probOnFirst, int probOnSecond) => Range(0, probOnFirst + probOnSecond) < probOnFirst;
    public static bool ChooseInTwoWithPercent(int probOnFirstAsPercent) => Range(0, 100) < probOnFirstAsPercent;
    public static bool ChooseInTwoWithPercent(float probOnFirstAsPercent) => Range(0f, 100f) < probOnFirstAsPercent;

    /// <summary>An index, drawn by relative weights.</summary>
    public static int Choose(int[] prob) => Pick(prob, Range(0, Sum(prob)));

    public static int Choose(float[] prob) => Pick(prob, Range(0, Sum(prob)));

    /// <summary>An index, drawn by percents; the last one takes the rest.</summary>
    public static int ChooseWithPercent(float[] prob) => Pick(prob, Range(0, 100));

    private static T Sum<T>(T[] weights) where T : System.Numerics.INumber<T>
    {
        var sum = T.Zero;
        foreach (var weight in weights) sum += weight;
        return sum;
    }

    private static int Pick<T>(T[] weights, T draw) where T : System.Numerics.INumber<T>
    {
        for (var i = 0; i < weights.Length - 1; i++)
        {
            if (draw < weights[i]) return i;
            draw -= weights[i];
        }
        return weights.Length - 1;
    }

    /// <summary>Calls one of several functions.</summary>
    public static T ChooseFunc<T>(int choose, params Func<T>[] args) => args[choose]();

    public static void ChooseAction(int choose, params Action[] args) => args[choose]();

    /// <summary>One element, all equally likely.</summary>
    public static T OneInArray<T>(T[] a) => a[Range(0, a.Length)];

    public static T OneInArray<T>(List<T> a) => a[Range(0, a.Count)];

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
