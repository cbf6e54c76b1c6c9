namespace Sounds;

/// <summary>An instrument of two sines, one of which bends the other: bells, electric pianos, mallets.</summary>
/// <param name="ratio">The pitch of the bending one.</param>
/// <param name="bend">How strongly it bends at first.</param>
/// <param name="soften">Seconds until only a plain tone is left.</param>
/// <param name="fade">Seconds in which a low note dies away; high ones are shorter.</param>
internal sealed record Bell(double ratio, double bend, double soften, double fade)
{
    public Note Play(double pitch, double seconds)
    {
        var length = fade * Math.Pow(220 / pitch, 0.35);
        return new Note(Side(pitch * 1.0006, seconds, length), Side(pitch * 0.9994, seconds, length));
    }

    private float[] Side(double pitch, double seconds, double length)
    {
        const double damp = 0.12;
        var samples = new float[(int)(Math.Min(seconds + damp * 5, length * 5) * Tape.rate)];
        for (var i = 0; i < samples.Length; i++)
        {
            var t = (double)i / Tape.rate;
            var by = Math.Sin(Math.Tau * pitch * ratio * t) * bend * Math.Exp(-t / soften);
            samples[i] = (float)(Math.Sin(Math.Tau * pitch * t + by) * Math.Min(t / 0.002, 1) * Math.Exp(-t / length)
                * Math.Exp(-Math.Max(0, t - seconds) / damp));
        }
        return samples;
    }
}
