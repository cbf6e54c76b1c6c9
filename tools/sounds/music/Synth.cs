namespace Sounds;

/// <summary>An instrument of saws or pulses, of which a filter lets the lower overtones through.</summary>
internal sealed record Synth
{
    private const int rate = Tape.rate;
    private const int controlStep = 16;

    /// <summary>Seconds to full strength, to the level that it holds, and to silence after the end.</summary>
    public double rise { get; init; } = 0.005;
    public double sink { get; init; } = 0.3;
    public double hold { get; init; } = 0.7;
    public double fade { get; init; } = 0.15;

    /// <summary>How many strings sound together, and how far they are out of tune, in half tones.</summary>
    public int strings { get; init; } = 1;
    public double detune { get; init; } = 0.08;

    /// <summary>0 for a saw, else the width of a pulse.</summary>
    public double pulse { get; init; }

    /// <summary>A sine one octave lower.</summary>
    public double sub { get; init; }

    /// <summary>Where the filter rests, how far it opens at first, and for how long.</summary>
    public double edge { get; init; } = 1500;
    public double open { get; init; } = 2000;
    public double openFor { get; init; } = 0.2;

    /// <summary>Seconds in which the filter opens.</summary>
    public double openIn { get; init; } = 0.002;

    /// <summary>From 0 to 1: how much the edge itself rings.</summary>
    public double ring { get; init; } = 0.2;

    /// <summary>Half tones by which a long note trembles.</summary>
    public double vibrato { get; init; }

    public double breath { get; init; }
    public double grit { get; init; }

    public Note Play(double pitch, double seconds)
    {
        var left = Side(pitch, seconds, seed: 1);
        if (strings == 1) return new Note(left, left);
        var right = Side(pitch, seconds, seed: 2);
        // Without a common part it would fall apart into two instruments.
        return new Note(Blend(left, right), Blend(right, left));
    }

    private static float[] Blend(float[] most, float[] some) => [.. most.Zip(some, (a, b) => a + 0.45f * b)];

    private float[] Side(double pitch, double seconds, int seed)
    {
        var random = new Random(seed);
        var phases = Enumerable.Range(0, strings).Select(_ => random.NextDouble()).ToArray();
        var tunes = phases.Select((_, i) => strings == 1 ? 1 : Math.Pow(2,
            detune / 12 * (2.0 * i / (strings - 1) - 1 + 0.2 * random.NextDouble()))).ToArray();
        var samples = new float[(int)((seconds + fade * 5) * rate)];
        var filter = new LowPass(ring);
        var (bend, low) = (1.0, 0.0);
        for (var i = 0; i < samples.Length; i++)
        {
            var t = (double)i / rate;
            if (i % controlStep == 0)
            {
                filter.SetEdge(edge + open * Math.Min(t / openIn, 1) * Math.Exp(-Math.Max(0, t - openIn) / openFor));
                bend = vibrato == 0 ? 1 : Math.Pow(2, vibrato / 12 * Math.Sin(Math.Tau * 5.3 * t) * Math.Clamp((t - 0.25) * 3, 0, 1));
            }
            var sum = 0.0;
            for (var k = 0; k < strings; k++)
            {
                var step = pitch * tunes[k] * bend / rate;
                phases[k] += step;
                if (phases[k] >= 1) phases[k]--;
                sum += pulse == 0 ? Saw(phases[k], step) : Saw(phases[k], step) - Saw((phases[k] + pulse) % 1, step);
            }
            low += pitch * bend / 2 / rate;
            sum = sum / Math.Sqrt(strings) + sub * Math.Sin(Math.Tau * low) + breath * (random.NextDouble() * 2 - 1);
            var heard = filter.Pass(sum);
            if (grit > 0) heard = Math.Tanh(heard * (1 + grit * 6)) * 0.7;
            samples[i] = (float)(heard * Strength(t, seconds));
        }
        return samples;
    }

    private double Strength(double t, double seconds) =>
        Math.Min(t / rise, 1) * (hold + (1 - hold) * Math.Exp(-Math.Max(0, t - rise) / sink)) * Math.Exp(-Math.Max(0,
            t - seconds) / fade);

    // The jump of a saw is rounded over two samples, without which it adds false overtones.
    private static double Saw(double phase, double step)
    {
        var plain = 2 * phase - 1;
        if (phase < step) return plain - (2 * phase / step - phase * phase / (step * step) - 1);
        if (phase <= 1 - step) return plain;
        var x = (phase - 1) / step;
        return plain - (x * x + 2 * x + 1);
    }
}
