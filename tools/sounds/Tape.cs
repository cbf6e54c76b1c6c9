namespace Sounds;

/// <summary>A stretch of sound on which voices are laid over each other.</summary>
internal sealed class Tape(double seconds)
{
    public const int rate = 22050;

    private readonly float[] samples = new float[(int)(seconds * rate)];

    /// <summary>
    /// Adds a voice, a function of the seconds since its own start; what goes beyond the end begins the tape again when it loops.
    /// </summary>
    public Tape Add(double start, double length, Func<double, double> voice, bool loops = false)
    {
        var first = (int)(start * rate);
        for (var i = 0; i < (int)(length * rate); i++)
        {
            var at = first + i;
            if (at >= samples.Length && !loops) break;
            samples[at % samples.Length] += (float)voice((double)i / rate);
        }
        return this;
    }

    /// <summary>Lays quieter and duller copies behind everything.</summary>
    public Tape Echo(double delay, double strength, bool loops = false)
    {
        var plain = samples.ToArray();
        var shift = (int)(delay * rate);
        var passes = loops ? 2 : 1;
        var dull = 0f;
        for (var i = shift; i < samples.Length * passes; i++)
        {
            dull += (samples[(i - shift) % samples.Length] - dull) * 0.35f;
            samples[i % samples.Length] = plain[i % samples.Length] + dull * (float)strength;
        }
        return this;
    }

    /// <summary>Lets the last moments die away, since a sound that is cut off clicks.</summary>
    public Tape FadeOut()
    {
        const int last = rate / 30;
        for (var i = 1; i <= Math.Min(last, samples.Length); i++) samples[^i] *= (float)(i - 1) / last;
        return this;
    }

    public void Save(string path)
    {
        var peak = samples.Max(Math.Abs);
        var gain = peak > 0 ? 0.89f / peak : 1;
        Directory.CreateDirectory(Path.GetDirectoryName(path)!);
        using var file = new BinaryWriter(File.Create(path));
        var bytes = samples.Length * 2;
        file.Write("RIFF"u8);
        file.Write(36 + bytes);
        file.Write("WAVEfmt "u8);
        file.Write(16);
        file.Write((short)1);
        file.Write((short)1);
        file.Write(rate);
        file.Write(rate * 2);
        file.Write((short)2);
        file.Write((short)16);
        file.Write("data"u8);
        file.Write(bytes);
        foreach (var sample in samples) file.Write((short)(MathF.Tanh(sample * gain) * 32767));
    }
}
