namespace Sounds;

/// <summary>A stretch of sound for both ears, on which voices are laid over each other.</summary>
internal sealed class Tape(double seconds)
{
    public const int rate = 48000;

    public float[] left { get; } = new float[(int)(seconds * rate)];
    public float[] right { get; } = new float[(int)(seconds * rate)];

    public int length => left.Length;

    /// <summary>Adds a voice, a function of the seconds since its own start.</summary>
    public Tape Add(double start, double length, Func<double, double> voice)
    {
        var first = (int)(start * rate);
        var count = Math.Min((int)(length * rate), this.length - first);
        for (var i = 0; i < count; i++)
        {
            var sample = (float)voice((double)i / rate);
            left[first + i] += sample;
            right[first + i] += sample;
        }
        return this;
    }

    /// <summary>Adds a note; what goes beyond the end begins the tape again, so that a piece can be played in a circle.</summary>
    public void Add(Note note, int first, double volume, double pan = 0)
    {
        var (l, r) = ((float)(volume * Math.Sqrt(1 - pan)), (float)(volume * Math.Sqrt(1 + pan)));
        for (int i = 0, at = (first % length + length) % length; i < note.left.Length; i++, at = at + 1 == length ? 0 : at + 1)
        {
            left[at] += note.left[i] * l;
            right[at] += note.right[i] * r;
        }
    }

    public Tape Add(Tape other, double volume = 1)
    {
        for (var i = 0; i < length; i++)
        {
            left[i] += other.left[i] * (float)volume;
            right[i] += other.right[i] * (float)volume;
        }
        return this;
    }

    /// <summary>Lays quieter and duller copies behind everything.</summary>
    public Tape Echo(double delay, double strength)
    {
        var shift = (int)(delay * rate);
        foreach (var side in (float[][])[left, right])
        {
            var dull = 0f;
            for (var i = shift; i < length; i++)
            {
                dull += (side[i - shift] - dull) * 0.35f;
                side[i] += dull * (float)strength;
            }
        }
        return this;
    }

    /// <summary>Lets the end die away, since a sound that is cut off clicks.</summary>
    public Tape FadeOut(double seconds = 0.03)
    {
        var last = Math.Min((int)(seconds * rate), length);
        for (var i = 1; i <= last; i++)
        {
            var share = (float)(i - 1) / last;
            left[^i] *= share;
            right[^i] *= share;
        }
        return this;
    }

    /// <summary>Bends the few peaks that would be cut.</summary>
    public Tape Scale(double gain)
    {
        foreach (var side in (float[][])[left, right])
            for (var i = 0; i < length; i++) side[i] = Bend(side[i] * (float)gain);
        return this;
    }

    private static float Bend(float sample)
    {
        const float straight = 0.6f, most = 0.88f;
        var over = Math.Abs(sample) - straight;
        return over <= 0 ? sample : MathF.CopySign(straight + (most - straight) * MathF.Tanh(over / (most - straight)), sample);
    }
}
