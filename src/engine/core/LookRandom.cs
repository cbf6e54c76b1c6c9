namespace Orrery;

/// <summary>
/// Random numbers for what is only seen or heard. They come from a source of their own, so that a game takes the same course however much
/// of it is shown.
/// </summary>
public static class LookRandom
{
    private static Random source = new(Engine.seed);

    static LookRandom() => Engine.OnReset(() => source = new Random(Engine.seed));

    public static float value => source.NextSingle();

    /// <summary>A whole number from min up to, but not including, max; min when there is none.</summary>
    public static int Range(int min, int max) => min < max ? source.Next(min, max) : min;

    public static float Range(float min, float max) => min + (max - min) * value;
}
