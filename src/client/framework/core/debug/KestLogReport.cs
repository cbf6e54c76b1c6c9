namespace Game;

/// <summary>Keeps named reports on the state of the game, for testers; a new one replaces the last of its name.</summary>
public static class KestLogReport
{
    static KestLogReport() => Engine.OnReset(() => (writeFile, instance) = (false, null));

    public static bool writeFile { get; set; }
    public static KestLogReportListMainPanel? instance { get; private set; }

    public static void Init(KestLogReportListMainPanel? mainPanel) => instance = mainPanel;

    /// <summary>Without details the report of this name goes.</summary>
    public static void Report(string name, string? detail)
    {
        detail ??= "";
        if (instance != null) instance.Set(name, detail);
        if (writeFile) LogFile.Append($"report_{name}.log", detail);
    }
}
