namespace Server;

/// <summary>What a game asks and reports without a login; the reports are collected in a file, one a line.</summary>
public sealed class HelperEvents(string folder)
{
    public const string reportFile = "reports.log";

    /// <summary>Bytes, after which a new file begins; only the one before is kept.</summary>
    private const int fullFile = 8 << 20;

    private readonly string path = Path.Combine(folder, reportFile);

    public void AddTo(GameEvents events)
    {
        events.OnAnybody("helper.version", (_, _) => new Json { { "version", QXConst.version } });
        foreach (var name in new[] { "helper.bug", "helper.battleReport" }) events.OnAnybody(name, (body, _) => Keep(name, body));
    }

    private Json Keep(string name, Json body)
    {
        if (new FileInfo(path) is { Exists: true, Length: > fullFile }) File.Move(path, $"{path}.old", overwrite: true);
        File.AppendAllText(path, $"{DateTime.Now.ToStdString()} {name} {Secrets.Mask(body)}\n");
        return [];
    }
}
