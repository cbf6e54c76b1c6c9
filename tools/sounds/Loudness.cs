/*
 * Filters both channels, adds up their power in blocks of 0.1 s and derives the loudness from
 * windows of four blocks. Samples come in through Of or the public Add, in order and from one
 * sound only, since the filters, the open block and the peak carry over from call to call. The
 * results can be read at any time; they work on the finished blocks, and loudest falls back to the
 * open one while there are none.
 */
namespace Sounds;

/// <summary>
/// Measures how loud a sound of 48,000 samples a second is to the ear, in LUFS (ITU-R BS.1770), and how high its waves go.
/// </summary>
internal sealed class Loudness
{
    /// <summary>
    /// The filter numbers in Hear hold for this rate only.
    /// </summary>
    private const int rate = 48000;
    private const int block = rate / 10;
    private const int blocksOfWindow = 4;
    private const int phases = 4, reach = 12;

    private static readonly float[][] between = [.. Enumerable.Range(0, phases).Select(phase => Sinc((double)phase / phases))];

    private readonly Ear[] ears = [new(), new()];
    private readonly List<double> blocks = [];
    private double sum, peak;
    private int filled;

    /// <summary>How high the waves go, between the samples too, in dBTP.</summary>
    public double truePeak => Decibel(peak * peak);

    /// <summary>The loudest 0.4 seconds.</summary>
    public double loudest => blocks.Count == 0 ? Level(sum / (block * blocksOfWindow)) : Windows().Select(Level).Max();

    /// <summary>The whole, without its pauses.</summary>
    public double whole
    {
        get
        {
            // Quiet windows go first, then those 10 or more below the average of the rest.
            // Averages are taken of powers, not of decibels. The second one cannot be empty,
            // because the loudest window is never below the average.
            var heard = Windows().Where(power => Level(power) > -70).ToList();
            if (heard.Count == 0) return double.NegativeInfinity;
            var gate = Level(heard.Average()) - 10;
            return Level(heard.Where(power => Level(power) > gate).Average());
        }
    }

    /// <summary>
    /// Both channels must be equally long, as the left one sets the count.
    /// </summary>
    public static Loudness Of(float[] left, float[] right)
    {
        var loudness = new Loudness();
        for (var i = 0; i < left.Length; i++) loudness.Add(left[i], right[i]);
        return loudness;
    }

    /// <summary>Takes pairs of left and right.</summary>
    public void Add(ReadOnlySpan<float> pairs)
    {
        for (var i = 0; i < pairs.Length; i += 2) Add(pairs[i], pairs[i + 1]);
    }

    private void Add(float left, float right)
    {
        // Hear comes before Peak, which reads the samples that Hear has just stored.
        var (a, b) = (ears[0].Hear(left), ears[1].Hear(right));
        peak = Math.Max(peak, Math.Max(ears[0].Peak(), ears[1].Peak()));
        sum += a * a + b * b;
        if (++filled < block) return;
        blocks.Add(sum / block);
        sum = filled = 0;
    }

    private IEnumerable<double> Windows()
    {
        for (var i = 0; i < blocks.Count; i++)
        {
            // Early windows hold fewer blocks but are still divided by four, as if silence came
            // before: two blocks of power p give p / 2.
            var first = Math.Max(0, i - blocksOfWindow + 1);
            yield return blocks.GetRange(first, i - first + 1).Sum() / blocksOfWindow;
        }
    }

    private static double Level(double power) => Decibel(power) - 0.691;
    /// <summary>
    /// The tiny addend keeps silence at -120 instead of minus infinity.
    /// </summary>
    private static double Decibel(double power) => 10 * Math.Log10(power + 1e-12);

    private static float[] Sinc(double shift) =>
    [
        .. Enumerable.Range(0, reach).Select(tap =>
        {
            // Runs from -6 to 5.75. At 0 the formula would divide zero by zero, so that tap is 1.
            var x = tap - reach / 2 + shift;
            var window = Math.Pow(Math.Cos(Math.PI * x / (reach + 2)), 2);
            return (float)(x == 0 ? 1 : Math.Sin(Math.PI * x) / (Math.PI * x) * window);
        }),
    ];

    /// <summary>One ear, which hears high pitches better than low ones.</summary>
    private sealed class Ear
    {
        private readonly float[] last = new float[reach];
        private int next;
        private double a1, a2, b1, b2;

        internal double Hear(double sample)
        {
            last[next = (next + 1) % reach] = (float)sample;
            var shelf = 1.53512485958697 * sample + a1;
            // Takes the old a2, so it must come before a2 is renewed; the same holds for b1 and
            // b2.
            a1 = -2.69169618940638 * sample + 1.69065929318241 * shelf + a2;
            a2 = 1.19839281085285 * sample - 0.73248077421585 * shelf;
            var high = shelf + b1;
            b1 = -2 * shelf + 1.99004745483398 * high + b2;
            b2 = shelf - 0.99007225036621 * high;
            return high;
        }

        internal double Peak()
        {
            var most = 0f;
            foreach (var taps in between)
            {
                var value = 0f;
                // Starts behind the newest sample, which is the oldest in the ring, and ends with
                // the newest.
                for (var tap = 0; tap < reach; tap++) value += taps[tap] * last[(next + 1 + tap) % reach];
                most = Math.Max(most, Math.Abs(value));
            }
            return most;
        }
    }
}
