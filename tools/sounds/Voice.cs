namespace Sounds;

/// <summary>The building blocks of the short sounds: waves, noise and the way they swell and fade.</summary>
internal static class Voice
{
    private static readonly Random random = new(7);

    public static double Sine(double phase) => Math.Sin(phase * Math.Tau);

    public static double Triangle(double phase) => 2 * Math.Abs(2 * (phase - Math.Floor(phase + 0.5))) - 1;

    /// <summary>A saw's first overtones, as many as fit below what can be heard; a full saw would add false ones.</summary>
    public static Func<double, double> Saw(double pitch)
    {
        var count = Math.Min((int)(15000 / pitch), 40);
        return t =>
        {
            var sum = 0.0;
            for (var overtone = 1; overtone <= count; overtone++) sum += Sine(pitch * overtone * t) / overtone;
            return sum * 0.6;
        };
    }

    /// <summary>Rises in the given time and then fades like a plucked string.</summary>
    public static double Pluck(double t, double fade, double rise = 0.003) => Math.Min(t / rise, 1) * Math.Exp(-t / fade);

    /// <summary>Swells and dies away within its length.</summary>
    public static double Swell(double t, double length, double rise, double fall) =>
        Math.Clamp(Math.Min(t / rise, (length - t) / fall), 0, 1);

    /// <summary>A tone that slides from one pitch to another; the phase is that of the whole slide.</summary>
    public static Func<double, double> Slide(double from, double to, double speed, Func<double, double> wave) =>
        t => wave(to * t + (from - to) * speed * (1 - Math.Exp(-t / speed)));

    /// <summary>Noise through a filter whose edge lies at the given pitch.</summary>
    public static Func<double, double> Noise(Func<double, double> edge)
    {
        double low = 0, soft = 0;
        return t =>
        {
            var share = 1 - Math.Exp(-Math.Tau * edge(t) / Tape.rate);
            low += (random.NextDouble() * 2 - 1 - low) * share;
            soft += (low - soft) * share;
            return soft * 2;
        };
    }

    /// <summary>The pitch of a note, counted in half tones from the A of 440.</summary>
    public static double Pitch(double note) => 440 * Math.Pow(2, note / 12);
}
