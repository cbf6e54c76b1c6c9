namespace Bench;

/// <summary>Prints figures in columns: whether the aim holds, the figure, its aim, and what was measured.</summary>
internal static class Report
{
    internal const string holds = "  holds";
    internal const string missed = "  MISSED";

    /// <param name="aim">The most that it may be; null for a figure that is only good to know.</param>
    internal static void Figure(string what, double value, string unit, double? aim = null)
    {
        var verdict = aim is null ? "" : value <= aim ? holds : missed;
        var limit = aim is null ? "" : $"aim {aim}";
        Console.WriteLine($"{verdict,-8} {Rounded(value),8} {unit,-6} {limit,-9} {what}");
    }

    /// <summary>Names what there should be none of.</summary>
    internal static void None(string what, IReadOnlyCollection<string> found) =>
        Figure(found.Count == 0 ? what : $"{what}: {string.Join(", ", found)}", found.Count, "", aim: 0);

    /// <summary>The middle time, which a busy machine disturbs little.</summary>
    internal static void Usual(string what, Timings timings, double? aim) =>
        Figure($"{what} ({timings.middle / FixedLoop.time:0.00} fixed loops; at worst {Rounded(timings.worst.time)} ms)",
            timings.middle, "ms", aim);

    /// <summary>A longest time; when the thread worked for much less of it, the machine was busy or the thread waited.</summary>
    internal static void Longest(string what, Cost cost, double? aim) =>
        Figure($"{what} ({Rounded(cost.work)} ms at work)", cost.time, "ms", aim);

    private static string Rounded(double value) => value.ToString(Math.Abs(value) switch { < 1 => "0.###", < 100 => "0.#", _ => "0" });
}
