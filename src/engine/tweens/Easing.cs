namespace Orrery;

/// <summary>The numbers behind the eases: each leads from 0 to 1.</summary>
internal static class Easing
{
    private const float overshoot = 1.70158f;

    /// <summary>How far a tween has come after a share of its time.</summary>
    internal static float At(Ease ease, float time)
    {
        if (ease == Ease.Linear || time is <= 0 or >= 1) return time;
        // The members come in threes: in, out, in and out.
        var (shape, way) = Math.DivRem((int)ease - 1, 3);
        return way switch
        {
            0 => In(shape, time),
            1 => 1 - In(shape, 1 - time),
            _ => time < 0.5f ? In(shape, time * 2) / 2 : 1 - In(shape, 2 - time * 2) / 2,
        };
    }

    private static float In(int shape, float t) => shape switch
    {
        0 => t * t,
        1 => 1 - MathF.Cos(t * MathF.PI / 2),
        2 => t * t * t,
        3 => t * t * t * t,
        4 => t <= 0 ? 0 : MathF.Pow(2, 10 * (t - 1)),
        5 => t * t * ((overshoot + 1) * t - overshoot),
        6 => t is <= 0 or >= 1 ? t : -MathF.Pow(2, 10 * (t - 1)) * MathF.Sin((t - 1.075f) * MathF.Tau / 0.3f),
        _ => 1 - Bounce(1 - t),
    };

    private static float Bounce(float t)
    {
        const float height = 7.5625f;
        return t switch
        {
            < 1 / 2.75f => height * t * t,
            < 2 / 2.75f => height * Square(t - 1.5f / 2.75f) + 0.75f,
            < 2.5f / 2.75f => height * Square(t - 2.25f / 2.75f) + 0.9375f,
            _ => height * Square(t - 2.625f / 2.75f) + 0.984375f,
        };
    }

    private static float Square(float x) => x * x;
}
