/*
 * One number is drawn per chain, and successive tests add their shares to a running sum that the
 * number is compared with. The Fast methods share one instance, so beginning a new chain there
 * discards the current one.
 */
namespace Game;

/// <summary>The chain of alternatives of <see cref="KestProbability"/> for shares with decimals.</summary>
public class KestProbabilityFloat
{
    public static readonly KestProbabilityFloat instance = new();

    public float f;
    public float test;

    public static KestProbabilityFloat New(float max) => new KestProbabilityFloat().Draw(max);
    public static KestProbabilityFloat Create(float max) => New(max);

    /// <summary>
    /// With f at 25, Test(20) fails and Test(10) then passes at 30; further positive shares pass
    /// too, so callers stop at the first success.
    /// </summary>
    public bool Test(float prob) => f < (test += prob);

    public static KestProbabilityFloat FastNew(float max) => instance.Draw(max);
    public static bool FastTest(float prob) => instance.Test(prob);
    public static bool FastNewAndTest(float prob, float max) => FastNew(max).Test(prob);

    private KestProbabilityFloat Draw(float max)
    {
        (f, test) = (KestRandom.Range(0f, max), 0);
        return this;
    }
}
