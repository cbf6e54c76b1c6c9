namespace Server;

/// <summary>What a game asks and reports without a login; the reports are collected in a file, one a line.</summary>
public sealed class HelperEvents(string folder)
{
    public const string reportFile = "reports.log";

    private readonly Journal reports = new(Path.Combine(folder, reportFile));

    public void AddTo(GameEvents events)
    {
        events.OnAnybody("helper.version", (_, _) => new Json { { "version", QXConst.version } });
        foreach (var name in new[] { "helper.bug", "helper.battleReport" }) events.OnAnybody(name, (body, _) => reports.Keep(name, body));
    }
}
