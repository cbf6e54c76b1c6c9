/*
 * Mirrors the settings held by ClientDebugManager and switches between four tabs. OnCreate wires
 * the controls once; from then on a change by the tester goes straight to the manager, or shows or
 * hides the panel of a tab. Show works the other way round: it copies the manager's values into
 * the controls and opens the console tab. The settings themselves are not stored here.
 */
namespace Game;

/// <summary>The tester's panel: the log, events, reports and a console, and the switches of debug mode.</summary>
public sealed class ClientDebugPanel : Component
{
    [Authored] public Button buttonClose = null!, buttonColseDebugMode = null!;
    [Authored] public Dropdown dropdownLogLevel = null!;
    [Authored] public Toggle toggleFileLog = null!, toggleApiLog = null!, toggleDisableUserAgent = null!;
    [Authored] public Toggle toggleLog = null!, toggleEvent = null!, toggleReport = null!, toggleCommand = null!;
    [Authored] public Text textFileLogPath = null!;
    [Authored] public KestLogReceiverTextListMainPanel logListPanel = null!;
    [Authored] public KestLogEventListMainPanel eventListPanel = null!;
    [Authored] public KestLogReportListMainPanel reportListPanel = null!;
    [Authored] public KestLogCommandMainPanel commandPanel = null!;

    public void Show() => Show(null);

    /// <param name="cmd">What the console's line begins with.</param>
    public void Show(string? cmd)
    {
        sceneObject.SetActive(true);
        // Set silently, because the handlers wired in OnCreate would otherwise write the values
        // just read back to ClientDebugManager.
        dropdownLogLevel.SetSilently((int)ClientDebugManager.logLevel);
        toggleFileLog.SetSilently(ClientDebugManager.fileLog);
        toggleApiLog.SetSilently(ClientDebugManager.apiLog);
        toggleDisableUserAgent.SetSilently(ClientDebugManager.disableUserAgent);
        toggleLog.isOn = toggleEvent.isOn = toggleReport.isOn = false;
        // Silent too: this tab's handler would show the console without cmd, which the next line
        // passes on.
        toggleCommand.SetSilently(true);
        commandPanel.Show(cmd);
    }

    public void Hide() => sceneObject.SetActive(false);

    /// <summary>
    /// Debug mode ends locally without waiting for the server. The answer is only logged, so a
    /// failed request doesn't bring the panel back.
    /// </summary>
    public void CancelDebugMode()
    {
        Hide();
        ClientDebugManager.CancelDebugMode();
        UserGlobalServer.DebugModeCancel()
            .AddRspSucc(_ => KestLog.Info("DebugModeCancel Succ"))
            .AddRspFail(_ => KestLog.Info("DebugModeCancel Fail"));
    }

    protected override void OnCreate()
    {
        buttonClose.clicked.Add(Hide);
        buttonColseDebugMode.clicked.Add(CancelDebugMode);
        Connect(toggleLog, logListPanel.Show, logListPanel.Hide);
        Connect(toggleEvent, eventListPanel.Show, eventListPanel.Hide);
        Connect(toggleReport, reportListPanel.Show, reportListPanel.Hide);
        Connect(toggleCommand, () => commandPanel.Show(), commandPanel.Hide);
        dropdownLogLevel.changed.Add(level => ClientDebugManager.SetLogLevel((KestLogLevel)level));
        toggleFileLog.changed.Add(ClientDebugManager.SetFileLog);
        toggleApiLog.changed.Add(ClientDebugManager.SetApiLog);
        toggleDisableUserAgent.changed.Add(ClientDebugManager.SetDisableUserAgent);
        textFileLogPath.text = $"log-path: {KestPersistentFile.dataPath}";
    }

    protected override void OnEnable()
    {
        // Renewed whenever the panel is enabled; while there is no user, the former text stays.
        if (DataUser.instance is { } user) KestLog.userInfoMsg = SupportInfo.Of(user);
    }

    private static void Connect(Toggle tab, Action show, Action hide) => tab.changed.Add(isOn => (isOn ? show : hide)());
}
