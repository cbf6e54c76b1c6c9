namespace Bench;

/// <summary>The costs of something that was done many times.</summary>
internal sealed class Timings(IEnumerable<Cost> costs)
{
    private readonly Cost[] sorted = [.. costs.OrderBy(cost => cost.time)];

    internal double middle => Within(percent: 50);
    internal Cost worst => sorted[^1];

    /// <summary>In bytes, on average.</summary>
    internal double garbage => sorted.Average(cost => cost.garbage);

    internal static Timings Of(int times, Action action) => new(Enumerable.Range(0, times).Select(_ => Cost.Of(action)));

    /// <summary>The milliseconds that are enough for so many of a hundred.</summary>
    internal double Within(int percent) => sorted[sorted.Length * percent / 100].time;
}
