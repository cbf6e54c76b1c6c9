/*
 * Create sets up two senders, one for errors and one for the log, whether or not the marker file
 * exists, and loads the testers' object only if it does. OnCreate then feeds the panels: three
 * receive the log through a collector, the others are handed to the static event, report and
 * command classes. Load switches the log sender alone.
 */
namespace Game;

/// <summary>
/// Gives testers the log in the game and in files, and a console for commands, while a marker file lies in the data folder.
/// </summary>
[OpenToRules("Each sign-in may bring debug settings for the account")]
public sealed class ClientDebugManager : Component
{
    private const string markerFile = "com.tarnwick.debug";

    [Authored] public KestLogReceiverErrorTextPanel errorTextPanel = null!;
    [Authored] public KestLogReceiverFileWriter fileWriterPanel = null!;
    [Authored] public KestLogReceiverTextListMainPanel logListPanel = null!;
    [Authored] public KestLogEventListMainPanel eventListPanel = null!;
    [Authored] public KestLogReportListMainPanel reportListPanel = null!;
    [Authored] public KestLogCommandMainPanel commandPanel = null!;

    /// <summary>Show the log, the events, the reports and the console.</summary>
    [Authored] public List<Toggle> tabs = [];

    /// <summary>
    /// Null until CreateSenders has run; a call of Load before that has no effect and isn't
    /// remembered.
    /// </summary>
    private static KestLogReceiverLogAPI? logSender;

    /// <summary>Stand-in: of an account's debug settings it takes only whether the log goes to the entry server.</summary>
    public static void Load(Json? clientDebug) =>
        logSender.Living()?.SetReceiveEnable(KestJSONObjectReader.ReadBool(clientDebug, "apiLog"));

    public static void Create()
    {
        // Comes before the test for the marker, so errors are received on devices without it too.
        CreateSenders();
        if (KestPersistentFile.Exists(markerFile))
            SceneObject.Instantiate(KestResourceLoad.LoadAsset<SceneObject>("GUI/Debug/ClientDebug")!).KeepAcrossScenes();
    }

    protected override void OnCreate()
    {
        Collect(errorTextPanel, fileWriterPanel, logListPanel);
        KestLogEvent.Init(eventListPanel);
        KestLogReport.Init(reportListPanel);
        KestLogCommand.Init(commandPanel);
        KestLogEvent.writeFile = KestLogReport.writeFile = true;
        // The tabs are matched by position, so the list needs at least four toggles in the order
        // log, events, reports, console.
        Connect(tabs[0], logListPanel.Show, logListPanel.Hide);
        Connect(tabs[1], eventListPanel.Show, eventListPanel.Hide);
        Connect(tabs[2], reportListPanel.Show, reportListPanel.Hide);
        Connect(tabs[3], () => commandPanel.Show(), commandPanel.Hide);
    }

    private static void CreateSenders()
    {
        var collector = new SceneObject("LogSenders").Add<KestLogCollector>();
        collector.sceneObject.KeepAcrossScenes();
        var errorSender = collector.sceneObject.Add<KestLogReceiverErrorAPI>();
        errorSender.SetReceiveEnable(true);
        collector.AddRecevier(errorSender);
        // Unlike the error sender, this one isn't switched on here; whether it receives is set by
        // Load.
        logSender = collector.sceneObject.Add<KestLogReceiverLogAPI>();
        collector.AddRecevier(logSender);
        KestLogReceiverErrorAPI.logSendAPI = HelperAPI.Bug;
        KestLogReceiverLogAPI.logSendAPI = EntryServer.ClientLog;
    }

    private void Collect(params ReadOnlySpan<KestLogReceiver> receivers)
    {
        // This collector sits on the component's own object, apart from the one that CreateSenders
        // makes for the two senders.
        var collector = sceneObject.GetOrAdd<KestLogCollector>();
        foreach (var receiver in receivers)
        {
            collector.AddRecevier(receiver);
            receiver.SetReceiveEnable(true);
        }
    }

    /// <summary>
    /// The action is picked from the toggle's new state at each change, so a tab that goes off
    /// hides its own panel.
    /// </summary>
    private static void Connect(Toggle tab, Action show, Action hide) => tab.changed.Add(isOn => (isOn ? show : hide)());
}
