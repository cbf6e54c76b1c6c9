namespace Game;

/// <summary>The logger of the whole game: a coloured level tag, for the M-forms the module's name, then the text.</summary>
public static partial class KestLog
{
    public const string InMsgStackTraceTag = "[StackTrace]";
    public const string LuaTraceTag = "[LuaTrace]";
    public const string errorTag = "<color=#FF0000FF>[Error]</color>";
    public const string warnTag = "<color=#FF6200FF>[Warn]</color>";
    public const string warn2Tag = "<color=#FFFF00FF>[Warn]</color>";
    public const string exceptionTag = "<color=#FF0000FF>[Exception]</color>";
    public const string assertionTag = "<color=#FF0000FF>[Assertion]</color>";
    public const string moduleColor = "#D1F4FFFF";

    private const string debug2Tag = "<color=#0B66CBFF>[Debug2]</color>";
    private const string debugTag = "<color=#D7A5FFFF>[Debug]</color>";
    private const string info2Tag = "<color=#75F3FFFF>[Info2]</color>";
    internal const string infoTag = "<color=#60FF60FF>[Info]</color>";

    static KestLog() => Engine.OnReset(() =>
    {
        level = KestLogLevel.Debug2;
        userInfoMsg = "";
        getLuaStackCallback = null;
    });

    /// <summary>Lines below it are dropped; warnings and errors are always written.</summary>
    public static KestLogLevel level { get; set; }

    /// <summary>Describes player and device at the head of entries that a tester copies.</summary>
    public static string userInfoMsg { get; set; } = "";

    /// <summary>Yields the traceback of the running script.</summary>
    public static Func<string>? getLuaStackCallback { get; set; }

    /// <summary>Puts the traceback of the running script behind every warning and error of the engine. Called once.</summary>
    public static void Init() => _ = new KestLogHandler();

    public static void Debug2(string s, EngineObject? context = null) => Write(KestLogLevel.Debug2, null, s, null, context);
    public static void Debug(string s, EngineObject? context = null) => Write(KestLogLevel.Debug, null, s, null, context);
    public static void Info2(string s, EngineObject? context = null) => Write(KestLogLevel.Info2, null, s, null, context);
    public static void Info(string s, EngineObject? context = null) => Write(KestLogLevel.Info, null, s, null, context);
    public static void Warning2(string s, EngineObject? context = null) => Write(KestLogLevel.Warning2, null, s, null, context);
    public static void Warning(string s, EngineObject? context = null) => Write(KestLogLevel.Warning, null, s, null, context);
    public static void Error(string s, EngineObject? context = null) => Write(KestLogLevel.Error, null, s, null, context);

    public static void MDebug2(string m, string s, EngineObject? context = null) => Write(KestLogLevel.Debug2, m, s, null, context);
    public static void MDebug(string m, string s, EngineObject? context = null) => Write(KestLogLevel.Debug, m, s, null, context);
    public static void MInfo2(string m, string s, EngineObject? context = null) => Write(KestLogLevel.Info2, m, s, null, context);
    public static void MInfo(string m, string s, EngineObject? context = null) => Write(KestLogLevel.Info, m, s, null, context);
    public static void MWarning2(string m, string s, EngineObject? context = null) => Write(KestLogLevel.Warning2, m, s, null, context);
    public static void MWarning(string m, string s, EngineObject? context = null) => Write(KestLogLevel.Warning, m, s, null, context);
    public static void MError(string m, string s, EngineObject? context = null) => Write(KestLogLevel.Error, m, s, null, context);

    public static void Warning2(string s, string? stackTrace, EngineObject? context = null) =>
        Write(KestLogLevel.Warning2, null, s, stackTrace, context);

    public static void Warning(string s, string? stackTrace, EngineObject? context = null) =>
        Write(KestLogLevel.Warning, null, s, stackTrace, context);

    public static void Error(string s, string? stackTrace, EngineObject? context = null) =>
        Write(KestLogLevel.Error, null, s, stackTrace, context);

    public static void MWarning2(string m, string s, string? stackTrace, EngineObject? context = null) =>
        Write(KestLogLevel.Warning2, m, s, stackTrace, context);

    public static void MWarning(string m, string s, string? stackTrace, EngineObject? context = null) =>
        Write(KestLogLevel.Warning, m, s, stackTrace, context);

    public static void MError(string m, string s, string? stackTrace, EngineObject? context = null) =>
        Write(KestLogLevel.Error, m, s, stackTrace, context);

    /// <summary>Writes at a level that is chosen at run time; Assertion and NoLog write nothing.</summary>
    public static void Log(KestLogLevel level, string s, EngineObject? context = null) => Write(level, null, s, null, context);

    public static void MLog(KestLogLevel level, string m, string s, EngineObject? context = null) => Write(level, m, s, null, context);

    private static void Write(KestLogLevel at, string? module, string s, string? stackTrace, EngineObject? context)
    {
        if (at < level && at <= KestLogLevel.Info) return;
        if (TagOf(at) is not { } tag) return;
        var head = module is null ? tag : $"{tag}<color=#{moduleColor}>[{module}]</color>";
        var text = string.IsNullOrEmpty(stackTrace) ? head + s : $"{head}{s}\n{InMsgStackTraceTag}\n{stackTrace}";
        if (at == KestLogLevel.Exception) EngineLog.Exception(new Exception(text), context);
        else if (at == KestLogLevel.Error) EngineLog.Error(text, context);
        else if (at == KestLogLevel.Warning) EngineLog.Warning(text, context);
        else EngineLog.Info(text, context);
    }

    private static string? TagOf(KestLogLevel at) => at switch
    {
        KestLogLevel.Debug2 => debug2Tag,
        KestLogLevel.Debug => debugTag,
        KestLogLevel.Info2 => info2Tag,
        KestLogLevel.Info => infoTag,
        KestLogLevel.Warning2 => warn2Tag,
        KestLogLevel.Warning => warnTag,
        KestLogLevel.Error => errorTag,
        KestLogLevel.Exception => exceptionTag,
        _ => null,
    };
}
