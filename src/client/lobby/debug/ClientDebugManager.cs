/*
 * Holds the debug flags and turns them into active log receivers and panels. The log settings and
 * the enable flag live in Preferences, while debugEnable, devMode and entryURL are static values
 * that a reset clears. AppConfigureInit derives debug mode from the marker and the stored flag,
 * and Load takes over the settings of an account. Both end in Apply, which does nothing while
 * there is no instance. OnStep keeps the developer panels and the log level current.
 */
using static Game.KestJSONObjectReader;

namespace Game;

/// <summary>Gives testers the log on the screen, in files and at the servers, and the panels with their tools.</summary>
[OpenToRules("Each sign-in may bring debug settings for the account")]
public sealed class ClientDebugManager : Component
{
    /// <summary>Seconds between two looks at the stored log level, which scripts may change too.</summary>
    private const float levelInterval = 0.1f;

    private const string module = nameof(ClientDebugManager);

    /// <summary>A file of this name in the data folder, or an installed app, switches debug mode on.</summary>
    private const string marker = "com.tarnwick.debug";

    /// <summary>
    /// Remembers a grant from Load, so that the next AppConfigureInit switches debug mode on even
    /// without a marker.
    /// </summary>
    private const string enableKey = "ClientDebug_enableFlag";

    // What has switched debug mode on.
    private const int byStoredFlag = 0, byFile = 1, byApp = 2;

    [Authored] public ClientDebugPanel debugPanel = null!;
    [Authored] public SceneObject debugPanelEntry = null!, clientStatePanel = null!, debugModeLockPanel = null!;
    [Authored] public SceneObject devModePanel = null!, devModeBattleSubPanel = null!;
    [Authored] public KestLogReceiverErrorAPI errorAPIPanel = null!;
    [Authored] public KestLogReceiverErrorTextPanel errorTextPanel = null!;
    [Authored] public KestLogReceiverFileWriter fileWriterPanel = null!;
    [Authored] public KestLogReceiverLogAPI logAPIPanel = null!;

    private float timer;

    /// <summary>
    /// Static values outlive the component, so an engine reset puts them back by hand; what is
    /// stored in Preferences stays.
    /// </summary>
    static ClientDebugManager() => Engine.OnReset(() =>
    {
        debugEnable = devMode = false;
        debugEnableReason = byStoredFlag;
        entryURL = "";
    });

    public static ClientDebugManager? instance { get; private set; }

    public static bool debugEnable { get; private set; }
    public static int debugEnableReason { get; private set; }

    /// <summary>Shows the developers' buttons.</summary>
    public static bool devMode { get; private set; }

    /// <summary>Takes the place of the built-in entry address unless it is empty.</summary>
    public static string entryURL { get; private set; } = "";

    /// <summary>What is seen outside of debug mode: 1 errors, 2 also the log and the game's state.</summary>
    public static int uiLog => Preferences.GetInt("ClientDebug_uiLog");

    public static bool apiLog => Preferences.GetInt("ClientDebug_apiLog") > 0;
    public static bool fileLog => Preferences.GetInt("ClientDebug_fileLog") > 0;

    /// <summary>The sign-in offers only the game's own accounts.</summary>
    public static bool disableUserAgent => Preferences.GetInt("ClientDebug_disableUserAgent") > 0;

    public static KestLogLevel logLevel => KestLog.level;

    private static bool isFlagStored => Preferences.GetInt(enableKey) > 0;
    /// <summary>
    /// These names serve as suffixes of the preference keys and as keys in the account's settings.
    /// Renaming a property changes both, while the getters above spell their preference keys out
    /// and would have to follow.
    /// </summary>
    private static string[] switches => [nameof(apiLog), nameof(fileLog), nameof(disableUserAgent)];

    public static void EnableDebugModeLockPanel(bool isEnable) => instance.Living()?.debugModeLockPanel.SetActive(isEnable);

    /// <summary>Brings receivers and panels in line with the flags.</summary>
    public static void Apply()
    {
        if (instance == null) return;
        // The error receiver is on whatever the flags say; the receivers below depend on them.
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
        // The first instance is kept across scenes, so a further copy destroys itself here, before
        // it can add receivers or repeat the Init calls.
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

    /// <summary>
    /// Flags may have been set before the instance existed, when Apply returned at once; this call
    /// catches up.
    /// </summary>
    protected override void OnStart() => Apply();

    protected override void OnStep()
    {
        // Done on each step because Apply leaves these two panels alone and a battle can begin or
        // end without a call to this class.
        devModePanel.SetActive(devMode);
        devModeBattleSubPanel.SetActive(devMode && Common.isInBattle);
        timer += Time.unscaledStep;
        // Unscaled time keeps the interval the same when the game runs slowed or paused.
        if (timer <= levelInterval) return;
        timer = 0;
        ReadLogLevel();
    }

    public static void AppConfigureInit()
    {
        var hasFile = File.Exists(Path.Combine(Storage.dataFolder, marker));
        var hasApp = KestAppTool.systemUtils?.IsAppInstalled(marker) ?? false;
        // This can only switch debug mode on: when none of the three sources applies, a mode that
        // is already on stays on.
        debugEnable |= hasFile || hasApp || isFlagStored;
        debugEnableReason = ReasonFor(hasApp, hasFile);
        ReadLogLevel();
        KestLog.MInfo(module, "AppConfigureInit: " + If(hasFile, "debugFileFound. ") + If(hasApp, "debugAppFound. ")
            + If(isFlagStored, $"{enableKey}=1. ") + If(debugEnable, " Debug is enable. ")
            + If(hasApp, "debugAppFound = True. ") + If(hasFile, "debugFileFound = True. ") + $"logLevel = {logLevel}. "
            + If(fileLog, "fileLog = True. ") + If(apiLog, "apiLog = True. ") + If(uiLog > 0, $"uiLog = {uiLog}. ")
            + If(disableUserAgent, "disableUserAgent = True. "));
        Apply();
    }

    /// <summary>Takes over what the account service says of this account; null when it says nothing.</summary>
    public static void Load(Json? clientDebug)
    {
        // Take is a lazy iterator, and string.Concat is what runs it to its end. The settings are
        // applied by building this log text, so dropping the text would drop the settings too.
        if (clientDebug is null) LoadNone();
        else KestLog.MInfo(module, $"Load: Client debug cfg from server:{string.Concat(Take(clientDebug))}");
        // Needed although Switch applies the flags itself: in debug mode Take and LoadNone stop
        // before they reach any Switch.
        Apply();
    }

    /// <summary>
    /// The level must be stored as well as set, because OnStep soon reads the stored one back and
    /// would undo a change made to KestLog.level alone.
    /// </summary>
    public static void SetLogLevel(KestLogLevel level)
    {
        KestLog.level = level;
        Store(nameof(KestLogLevel), (int)level, usual: (int)KestLogLevel.Info);
    }

    public static void SetFileLog(bool on) => Switch(nameof(fileLog), on);
    public static void SetApiLog(bool on) => Switch(nameof(apiLog), on);
    public static void SetDisableUserAgent(bool on) => Switch(nameof(disableUserAgent), on);

    /// <summary>
    /// Only the exact name of a level up to Error matches; an unknown or empty name gives Info.
    /// </summary>
    public static KestLogLevel GetLogLevel(string name) =>
        Enum.GetValues<KestLogLevel>().FirstOrDefault(level => level <= KestLogLevel.Error && $"{level}" == name, KestLogLevel.Info);

    public static void CancelDebugMode()
    {
        // Clearing the stored flag keeps debug mode off at the next start, unless a marker file or
        // app switches it on again.
        Store(enableKey, 0);
        // Comes before SwitchAllOff, whose Switch calls run Apply and so bring the panels in line
        // with the new value.
        debugEnable = false;
        SwitchAllOff();
    }

    private static int ReasonFor(bool hasApp, bool hasFile)
    {
        // The stored flag is asked first, then the app, then the file, and LoadNone acts on the
        // answer. With the file alone the reason is 1 and debug mode outlasts Load(null); with the
        // flag stored it is 0 and debug mode ends there.
        if (isFlagStored) return byStoredFlag;
        if (hasApp) return byApp;
        return hasFile ? byFile : byStoredFlag;
    }

    private static string If(bool applies, string note) => applies ? note : "";

    private static void ReadLogLevel() => KestLog.level = (KestLogLevel)Preferences.GetInt(nameof(KestLogLevel), (int)KestLogLevel.Info);

    // Each write goes to the disk, and every sign-in sets them all.
    private static void Store(string key, int value, int usual = 0)
    {
        // A missing key counts as the usual value, so storing that value writes nothing. It has to
        // equal the default that the key's readers use, or they would see a different setting.
        if (Preferences.GetInt(key, usual) != value) Preferences.SetInt(key, value);
    }

    private static void Switch(string name, bool on)
    {
        Store($"ClientDebug_{name}", on ? 1 : 0);
        Apply();
    }

    private static void SwitchAllOff()
    {
        SetLogLevel(KestLogLevel.Info);
        foreach (var name in switches) Switch(name, false);
    }

    private static void LoadNone()
    {
        if (isFlagStored) KestLog.MInfo(module, $"Load null. turn-off {enableKey}");
        Store(enableKey, 0);
        // Debug mode that came from the file or the app stays on, and the return below then keeps
        // the tester's log settings too.
        if (debugEnableReason == byStoredFlag) debugEnable = false;
        if (debugEnable) return;
        KestLog.MInfo(module, "Load null. turn-off all flag");
        Store("ClientDebug_uiLog", 0);
        SwitchAllOff();
    }

    /// <summary>Applies the settings one by one, and gives a note on each for the log.</summary>
    private static IEnumerable<string> Take(Json settings)
    {
        var isGranted = ReadBool(settings, nameof(debugEnable));
        Store(enableKey, isGranted ? 1 : 0);
        // Without a grant only the stored flag is cleared; a debug mode that is already on
        // continues for this run.
        debugEnable |= isGranted;
        // The current values are passed as fallbacks, so settings that lack devMode or entryURL
        // leave them unchanged.
        devMode = ReadBool(settings, nameof(devMode), devMode);
        entryURL = ReadStr(settings, nameof(entryURL), entryURL);
        Store("ClientDebug_uiLog", ReadInt(settings, nameof(uiLog)));
        yield return isGranted ? "Debug is enable." : $"cancel {enableKey} only.";
        yield return If(settings.Has(nameof(devMode)), $"devMode = {devMode}. ");
        yield return If(settings.Has(nameof(entryURL)), $"entryURL = {entryURL}. ");
        yield return If(settings.Has(nameof(uiLog)), $"uiLog = {uiLog}. ");
        // In debug mode the tester's own choices stand.
        if (debugEnable) yield break;
        foreach (var name in switches)
        {
            var on = ReadBool(settings, name);
            Switch(name, on);
            yield return settings.Has(name) ? $"{name} = {on}. " : $"turn-off {name}. ";
        }
        // Settings without a logLevel end at Info, because GetLogLevel falls back to it when no
        // name matches.
        SetLogLevel(GetLogLevel(ReadStr(settings, nameof(logLevel))));
        yield return settings.Has(nameof(logLevel)) ? $"logLevel = {logLevel}. " : "turn-off logLevel to Info ";
    }
}
