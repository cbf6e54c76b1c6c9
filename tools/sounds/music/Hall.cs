/*
 * Makes reverberation and echo as separate tapes that hold the effect alone and leave the dry one
 * unchanged. Both run over the piece twice, wrapping indices at its end: the first round fills the
 * delays, and the second overwrites its result with one where the ending already sounds in the
 * beginning.
 */
namespace Sounds;

/// <summary>The room in which music sounds, and its echo between the ears; both go round with the piece.</summary>
internal static class Hall
{
    /// <summary>
    /// Lengthens the delays of the right ear, so the two sides differ though they get the same
    /// source.
    /// </summary>
    private const int earOffset = 25;

    /// <summary>
    /// Delays in samples, from about 25 to 37 milliseconds; their uneven lengths keep the repeats
    /// from falling together.
    /// </summary>
    private static readonly int[] combs = [1215, 1293, 1390, 1476, 1548, 1623, 1695, 1760];
    private static readonly int[] diffusers = [605, 480, 371, 245];

    /// <param name="size">From 0 to 1: how long the sound stays.</param>
    public static Tape Of(Tape dry, double size)
    {
        var wet = new Tape((double)dry.length / Tape.rate);
        var source = new float[dry.length];
        // Scaled down because eight delay lines add up later.
        for (var i = 0; i < source.Length; i++) source[i] = (dry.left[i] + dry.right[i]) * 0.02f;
        Reverberate(source, wet.left, size, 0);
        Reverberate(source, wet.right, size, earOffset);
        return wet;
    }

    /// <summary>Copies that go from ear to ear.</summary>
    public static Tape Echo(Tape dry, double delay, double strength)
    {
        var wet = new Tape((double)dry.length / Tape.rate);
        var shift = (int)(delay * Tape.rate);
        float dullLeft = 0, dullRight = 0;
        for (var i = 0; i < dry.length * 2; i++)
        {
            // The delay may not exceed the piece, or the index before turns negative.
            var (at, before) = (i % dry.length, (i - shift + dry.length) % dry.length);
            // The dry sound enters on the left alone; the right is fed by the left, so copies
            // alternate between the ears. Each pass is smoothed and so duller.
            dullLeft += (wet.right[before] * (float)strength + (dry.left[before] + dry.right[before]) / 2 - dullLeft) * 0.45f;
            dullRight += (wet.left[before] * (float)strength - dullRight) * 0.45f;
            (wet.left[at], wet.right[at]) = (dullLeft, dullRight);
        }
        return wet;
    }

    private static void Reverberate(float[] source, float[] into, double size, int offset)
    {
        // Runs from 0.7 to 0.98; at 1 or more the sound would no longer die away.
        var feedback = (float)(0.7 + 0.28 * size);
        var lines = combs.Select(length => new float[length + offset]).ToArray();
        var dull = new float[combs.Length];
        var walls = diffusers.Select(length => new float[length + offset]).ToArray();
        // The first round only fills the room with the end of the piece.
        for (var i = 0; i < source.Length * 2; i++)
        {
            var sum = 0f;
            for (var k = 0; k < lines.Length; k++)
            {
                // The cell holds what was written one line length ago, so it must be read before
                // it is overwritten.
                ref var cell = ref lines[k][i % lines[k].Length];
                sum += cell;
                // Smooths what is fed back, so high tones die sooner than low ones.
                dull[k] += (cell - dull[k]) * 0.7f;
                cell = source[i % source.Length] + dull[k] * feedback;
            }
            foreach (var wall in walls)
            {
                ref var cell = ref wall[i % wall.Length];
                var kept = cell;
                // Must come before sum is replaced, as it stores the incoming value. These stages
                // blur single repeats into a dense tail.
                cell = sum + kept * 0.5f;
                sum = kept - sum;
            }
            into[i % source.Length] = sum;
        }
    }
}
