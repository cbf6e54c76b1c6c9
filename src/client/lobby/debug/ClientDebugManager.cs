namespace Game;

/// <summary>Gives testers the log on the screen, in files and at the servers, and the panels with their tools.</summary>
[OpenToRules("Each sign-in may bring debug settings for the account")]
public sealed partial class ClientDebugManager : Component
{
    /// <summary>Seconds between two looks at the stored log level, which scripts may change too.</summary>
    private const float levelInterval = 0.1f;

    [Authored] public ClientDebugPanel debugPanel = null!;
    [Authored] public SceneObject debugPanelEntry = null!, clientStatePanel = null!, debugModeLockPanel = null!;
    [Authored] public SceneObject devModePanel = null!, devModeBattleSubPanel = null!;
    [Authored] public KestLogReceiverErrorAPI errorAPIPanel = null!;
    [Authored] public KestLogReceiverErrorTextPanel errorTextPanel = null!;
    [Authored] public KestLogReceiverFileWriter fileWriterPanel = null!;
    [Authored] public KestLogReceiverLogAPI logAPIPanel = null!;

    private float timer;

    public static ClientDebugManager? instance { get; private set; }

    public static void EnableDebugModeLockPanel(bool isEnable) => instance.Living()?.debugModeLockPanel.SetActive(isEnable);

    /// <summary>Brings receivers and panels in line with the flags.</summary>
    public static void Apply()
    {
        if (instance == null) return;
        instance.errorAPIPanel.SetReceiveEnable(true);
        instance.errorTextPanel.SetReceiveEnable(debugEnable || uiLog >= 1);
        instance.debugPanel.logListPanel.SetReceiveEnable(debugEnable || uiLog >= 2);
        instance.clientStatePanel.SetActive(debugEnable || uiLog >= 2);
        instance.debugPanelEntry.SetActive(debugEnable);
        instance.logAPIPanel.SetReceiveEnable(apiLog);
        instance.fileWriterPanel.SetReceiveEnable(fileLog);
        KestLogEvent.writeFile = KestLogReport.writeFile = fileLog;
        KestLogCommand.SetDebug(debugEnable);
        KestLogCommand.SetDevMode(devMode);
    }

    protected override void OnCreate()
    {
        if (instance != null)
        {
            Destroy(sceneObject);
            return;
        }
        instance = this;
        sceneObject.KeepAcrossScenes();
        ReadLogLevel();
        var collector = sceneObject.GetOrAdd<KestLogCollector>();
        KestLogReceiver[] receivers = [errorAPIPanel, errorTextPanel, fileWriterPanel, logAPIPanel, debugPanel.logListPanel];
        Array.ForEach(receivers, collector.AddRecevier);
        KestLogReceiverErrorAPI.logSendAPI = HelperAPI.Bug;
        KestLogReceiverLogAPI.logSendAPI = EntryServer.ClientLog;
        KestLogEvent.Init(debugPanel.eventListPanel);
        KestLogReport.Init(debugPanel.reportListPanel);
        KestLogCommand.Init(debugPanel.commandPanel);
        debugPanel.commandPanel.Init(debugPanel.Show);
    }

    protected override void OnStart() => Apply();

    protected override void OnStep()
    {
        devModePanel.SetActive(devMode);
        devModeBattleSubPanel.SetActive(devMode && Common.isInBattle);
        timer += Time.unscaledStep;
        if (timer <= levelInterval) return;
        timer = 0;
        ReadLogLevel();
    }
}
