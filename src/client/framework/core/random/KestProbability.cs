namespace Game;

/// <summary>Tests a chain of alternatives against one draw: each test takes its share of the range behind the ones before.</summary>
public class KestProbability
{
    public static readonly KestProbability instance = new();

    /// <summary>The drawn number.</summary>
    public int f;

    /// <summary>The sum of the shares tested so far.</summary>
    public int test;

    public static KestProbability New(int max) => new KestProbability().Draw(max);
    public static KestProbability Create(int max) => New(max);

    public bool Test(int prob) => f < (test += prob);

    /// <summary>Begins a chain on the shared tester, which costs no memory.</summary>
    public static KestProbability FastNew(int max) => instance.Draw(max);

    public static bool FastTest(int prob) => instance.Test(prob);
    public static bool FastNewAndTest(int prob, int max) => FastNew(max).Test(prob);

    private KestProbability Draw(int max)
    {
        (f, test) = (KestRandom.Range(0, max), 0);
        return this;
    }
}
