namespace Sounds;

/// <summary>A filter that lets through what lies below its edge; what it holds back is there as well.</summary>
internal sealed class LowPass(double ring = 0)
{
    private readonly double damping = 2 - 1.8 * ring;
    private double g, a1, a2, band, low;

    public void SetEdge(double edge)
    {
        g = Math.Tan(Math.PI * Math.Min(edge, 20000) / Tape.rate);
        a1 = 1 / (1 + g * (g + damping));
        a2 = g * a1;
    }

    public double Pass(double sample)
    {
        var v3 = sample - low;
        var v1 = a1 * band + a2 * v3;
        var v2 = low + a2 * band + g * a2 * v3;
        band = 2 * v1 - band;
        low = 2 * v2 - low;
        high = sample - damping * v1 - v2;
        middle = v1;
        return v2;
    }

    public double high { get; private set; }
    public double middle { get; private set; }
}
