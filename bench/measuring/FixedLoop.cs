using System.Runtime.CompilerServices;

namespace Bench;

/// <summary>Work that never changes; times that are set against it can be compared between machines.</summary>
internal static class FixedLoop
{
    private const int rounds = 50;

    /// <summary>In milliseconds.</summary>
    internal static double time { get; } = Enumerable.Range(0, rounds).Min(_ => Cost.Of(() => Sum()).time);

    [MethodImpl(MethodImplOptions.NoInlining)]
    private static float Sum()
    {
        var sum = 1f;
        for (var i = 1; i <= 250_000; i++) sum = sum * 0.999f + i % 7;
        return sum;
    }
}
