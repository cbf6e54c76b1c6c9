/*
 * Plays one career to its end and then reports on its rows, with other questions for each style.
 * Stubborn and Idle get a single report each, other styles the tries and replays, and Eager also
 * the pace. The reports that take a maximum need at least one row.
 */
namespace Bench;

/// <summary>Holds one career against what the campaign promises to a player of its style.</summary>
internal sealed class CareerAims(CareerStyle style, int seed = 1) : Measurement
{
    private const int firstMinutes = 180;

    /// <summary>
    /// Only Eager shows its seed, as in career-1; Idle gives career-idle.
    /// </summary>
    public override string name => style == CareerStyle.Eager ? $"career-{seed}" : $"career-{style}".ToLowerInvariant();
    internal override bool isTimed => false;
    protected override string what => "the story from a new account";

    protected override void Measure()
    {
        var career = new Career(new CareerOptions(seed, CareerOptions.story, style));
        career.Run(content);
        var rows = career.rows;
        // Run stops after the first mission that isn't won, so the number of rows tells which one
        // that was.
        if (style == CareerStyle.Stubborn) Report.Figure("the mission that stops one who changes nothing", rows.Count, "", aim: 19);
        else if (style == CareerStyle.Idle) Report.None("missions won without building", Labels(rows, row => row.isWonIdly));
        else ReportTries(rows);
        if (style == CareerStyle.Eager) ReportPace(rows, career.clock);
    }

    private static void ReportTries(List<CareerRow> rows)
    {
        Report.None("missions never won", Labels(rows, row => !row.isWon));
        Report.Figure("the most tries at one mission", rows.Max(row => row.tries), "", aim: 3);
        Report.Figure("the most replays before one mission", rows.Max(row => row.replays), "", aim: 3);
    }

    private static void ReportPace(List<CareerRow> rows, CareerClock clock)
    {
        Report.None("wins in under a minute", Labels(rows, row => row.isWon && row.seconds < 60));
        Report.None("wins in over four minutes", Labels(rows, row => row.isWon && row.seconds > 240));
        // Without any wait firstWait is null, the comparison is false and the figure is 0.
        Report.Figure("waits for fuel in the first three hours", clock.firstWait < firstMinutes ? 1 : 0, "", aim: 0);
        Report.Figure("the most missions in a row without something new", LongestLull(rows), "", aim: 5);
        foreach (var mode in (string[])["cruise", "endless"])
        {
            // A mode that never turns up in the news counts as infinitely late, so it can't pass
            // for one that opened in time.
            var minute = rows.Find(row => row.news.Contains(mode))?.minute ?? double.PositiveInfinity;
            Report.Figure($"until {mode} opens", minute, "min", firstMinutes);
        }
    }

    private static List<string> Labels(List<CareerRow> rows, Predicate<CareerRow> test) => rows.FindAll(test).ConvertAll(row => row.label);

    private static int LongestLull(List<CareerRow> rows)
    {
        var lull = 0;
        // The lambda carries the count from row to row, so their order matters: news counts of 2,
        // 0, 0, 1, 0 give 0, 1, 2, 0, 1, and the result is 2.
        return rows.Max(row => lull = row.news.Count == 0 ? lull + 1 : 0);
    }
}
