/*
 * Renders the drums once, when the class is first used, and keeps them as shared notes that a
 * rhythm plays again and again, so their samples must not be changed in place. Hit renders both
 * ears through Side, which adds a sine of falling pitch to noise from above a filter edge. Fixed
 * seeds make the result the same on every run.
 */
namespace Sounds;

/// <summary>The drums: a skin whose tone falls, and noise.</summary>
internal static class Drum
{
    /// <summary>
    /// Hit takes the length, the final pitch, the starting pitch, the seconds of the fall and of
    /// the fade, then the noise.
    /// </summary>
    public static readonly Note kick = Hit(0.4, 56, 230, 0.03, 0.09, new Rattle(0.7, 3000, 0.008));
    public static readonly Note snare = Hit(0.4, 185, 320, 0.02, 0.07, new Rattle(1.1, 2600, 0.09));
    public static readonly Note clap = Hit(0.35, 900, 1100, 0.01, 0.01, new Rattle(1.2, 1500, 0.07));
    /// <summary>
    /// A tone of 0 leaves out the skin, so the two ones after the pitches have no effect.
    /// </summary>
    public static readonly Note hat = Hit(0.1, 0, 0, 1, 1, new Rattle(1, 8500, 0.018));
    public static readonly Note openHat = Hit(0.45, 0, 0, 1, 1, new Rattle(1, 8000, 0.11));
    public static readonly Note shaker = Hit(0.12, 0, 0, 1, 1, new Rattle(1, 6000, 0.03, Rise: 0.02));
    public static readonly Note crash = Hit(2.6, 0, 0, 1, 1, new Rattle(1, 5500, 0.7));
    public static readonly Note highTom = Hit(0.5, 150, 240, 0.05, 0.13, new Rattle(0.15, 2500, 0.02));
    public static readonly Note lowTom = Hit(0.6, 92, 160, 0.05, 0.17, new Rattle(0.15, 2000, 0.02));
    public static readonly Note taiko = Hit(1, 78, 150, 0.04, 0.2, new Rattle(0.9, 700, 0.06));

    /// <summary>Noise above a pitch.</summary>
    private sealed record Rattle(double Volume, double Edge, double Fade, double Rise = 0.001);

    private static Note Hit(double seconds, double tone, double from, double fall, double fade, Rattle rattle)
    {
        var left = Side(seconds, tone, from, fall, fade, rattle, 1);
        return new Note(left, Side(seconds, tone, from, fall, fade, rattle, 2));
    }

    private static float[] Side(double seconds, double tone, double from, double fall, double fade, Rattle rattle, int seed)
    {
        // Both ears share most of the noise.
        var (common, own) = (new Random(5), new Random(seed));
        // Keeps its state from sample to sample, so each ear needs its own.
        var filter = new LowPass();
        filter.SetEdge(rattle.Edge);
        var samples = new float[(int)(seconds * Tape.rate)];
        for (var i = 0; i < samples.Length; i++)
        {
            var t = (double)i / Tape.rate;
            // Sums the falling pitch over time: the kick starts at 230 and is near 120 after 0.03
            // seconds.
            var phase = tone * t + (from - tone) * fall * (1 - Math.Exp(-t / fall));
            var skin = tone == 0 ? 0 : Math.Sin(Math.Tau * phase) * Math.Exp(-t / fade) * Math.Min(t / 0.001, 1);
            // The shared part reaches 0.7 and the ear's own 0.4, which gives width without tearing
            // the drum apart.
            filter.Pass(common.NextDouble() * 1.4 - 0.7 + own.NextDouble() * 0.8 - 0.4);
            // Reads the filter after Pass has taken in this sample. The last factor brings the
            // final 20 milliseconds down to silence, so a long fade isn't cut off.
            samples[i] = (float)((skin + filter.high * rattle.Volume * Math.Min(t / rattle.Rise, 1) * Math.Exp(-t / rattle.Fade))
                * Math.Min((seconds - t) / 0.02, 1));
        }
        return samples;
    }
}
