/*
 * Formats log lines and later takes them apart again. The level forms, with or without a module,
 * all end in Write, which filters by level, puts coloured tags in front, adds a given stack as a
 * tagged section and passes the text to EngineLog. For a logged entry, HandleMessageAndTrace moves
 * those sections out of the message into a trace of one line, and the other Handle methods clean
 * the texts. The tags are the contract between both halves and with ConsoleLog. Level, user text
 * and script callback are static and go back to their defaults on an engine reset.
 */
using System.Diagnostics.CodeAnalysis;
using System.Diagnostics;
using System.Text.RegularExpressions;

namespace Game;

/// <summary>The logger of the whole game: a coloured level tag, for the M-forms the module's name, then the text.</summary>
public static partial class KestLog
{
    /// <summary>
    /// Marks where a section starts inside a text. Write and MoveSection share the constant, but
    /// ConsoleLog spells both section tags out in its own pattern, which has to follow a change
    /// here.
    /// </summary>
    public const string InMsgStackTraceTag = "[StackTrace]";
    public const string LuaTraceTag = "[LuaTrace]";
    /// <summary>
    /// ConsoleLog reads level and colour back from these tags, so they keep one shape: eight colour
    /// digits, then a single word in square brackets.
    /// </summary>
    public const string errorTag = "<color=#FF0000FF>[Error]</color>";
    public const string warnTag = "<color=#FF6200FF>[Warn]</color>";
    /// <summary>
    /// Reads [Warn] like warnTag; only the colour tells the two levels apart.
    /// </summary>
    public const string warn2Tag = "<color=#FFFF00FF>[Warn]</color>";
    public const string exceptionTag = "<color=#FF0000FF>[Exception]</color>";
    public const string assertionTag = "<color=#FF0000FF>[Assertion]</color>";
    public const string moduleColor = "#D1F4FFFF";

    private const string debug2Tag = "<color=#0B66CBFF>[Debug2]</color>";
    private const string debugTag = "<color=#D7A5FFFF>[Debug]</color>";
    private const string info2Tag = "<color=#75F3FFFF>[Info2]</color>";
    internal const string infoTag = "<color=#60FF60FF>[Info]</color>";
    /// <summary>
    /// The heading that Lua itself sets above a traceback; it is searched for and replaced by
    /// LuaTraceTag.
    /// </summary>
    private const string luaTraceback = "stack traceback:";
    /// <summary>
    /// Stands in for a line break where a text has to stay on one line.
    /// </summary>
    private const string lineMark = " [N] ";

    /// <summary>Frames that say how an entry was logged, not where.</summary>
    private static readonly string[] loggingFrames = ["KestErrorCatch", "KestLog", "Orrery.EngineLog", "System.Environment.get_StackTrace"];

    /// <summary>
    /// After a reset the callback has to be set again; until then LuaStack yields nothing.
    /// </summary>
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

    /// <summary>
    /// The lazy match ends at the first closing bracket, so text behind the tag is kept.
    /// </summary>
    [GeneratedRegex("<color=(.+?)>")]
    private static partial Regex ColorTag();

    /// <summary>Puts the traceback of the running script behind every warning and error of the engine. Called once.</summary>
    public static void Init() => _ = new KestLogHandler();

    /// <summary>
    /// The forms without a module pass null for it, which leaves the module's tag out of the head.
    /// </summary>
    public static void Debug2(string s, EngineObject? context = null) => Write(KestLogLevel.Debug2, null, s, null, context);
    public static void Debug(string s, EngineObject? context = null) => Write(KestLogLevel.Debug, null, s, null, context);
    public static void Info2(string s, EngineObject? context = null) => Write(KestLogLevel.Info2, null, s, null, context);
    public static void Info(string s, EngineObject? context = null) => Write(KestLogLevel.Info, null, s, null, context);
    /// <summary>
    /// Warning2 is written regardless of the level, yet it reaches the engine as an information
    /// entry with a warning tag.
    /// </summary>
    public static void Warning2(string s, EngineObject? context = null) => Write(KestLogLevel.Warning2, null, s, null, context);
    public static void Warning(string s, EngineObject? context = null) => Write(KestLogLevel.Warning, null, s, null, context);
    public static void Error(string s, EngineObject? context = null) => Write(KestLogLevel.Error, null, s, null, context);

    /// <summary>
    /// The first argument names the module. It should hold no closing square bracket, since
    /// ConsoleLog reads the name only up to the first one.
    /// </summary>
    public static void MDebug2(string m, string s, EngineObject? context = null) => Write(KestLogLevel.Debug2, m, s, null, context);
    public static void MDebug(string m, string s, EngineObject? context = null) => Write(KestLogLevel.Debug, m, s, null, context);
    public static void MInfo2(string m, string s, EngineObject? context = null) => Write(KestLogLevel.Info2, m, s, null, context);
    public static void MInfo(string m, string s, EngineObject? context = null) => Write(KestLogLevel.Info, m, s, null, context);
    public static void MWarning2(string m, string s, EngineObject? context = null) => Write(KestLogLevel.Warning2, m, s, null, context);
    public static void MWarning(string m, string s, EngineObject? context = null) => Write(KestLogLevel.Warning, m, s, null, context);
    public static void MError(string m, string s, EngineObject? context = null) => Write(KestLogLevel.Error, m, s, null, context);

    /// <summary>
    /// A string as second argument is a stack trace, not a module; the M-forms are the ones that
    /// take a module. A null or empty trace adds no section.
    /// </summary>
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

    /// <summary>
    /// LuaStack() runs while the argument is built, ahead of the level test in Write, so frequent
    /// script calls cost a traceback even when nothing is written.
    /// </summary>
    public static void Debug2Lua(string s, EngineObject? context = null) => Debug2(s + LuaStack(), context);
    public static void DebugLua(string s, EngineObject? context = null) => Debug(s + LuaStack(), context);
    public static void Info2Lua(string s, EngineObject? context = null) => Info2(s + LuaStack(), context);
    public static void InfoLua(string s, EngineObject? context = null) => Info(s + LuaStack(), context);
    public static void Warning2Lua(string s, EngineObject? context = null) => Warning2(s + LuaStack(), context);
    public static void WarningLua(string s, EngineObject? context = null) => Warning(s + LuaStack(), context);
    public static void ErrorLua(string s, EngineObject? context = null) => Error(s + LuaStack(), context);

    public static void MDebug2Lua(string m, string s, EngineObject? context = null) => MDebug2(m, s + LuaStack(), context);
    public static void MDebugLua(string m, string s, EngineObject? context = null) => MDebug(m, s + LuaStack(), context);
    public static void MInfo2Lua(string m, string s, EngineObject? context = null) => MInfo2(m, s + LuaStack(), context);
    public static void MInfoLua(string m, string s, EngineObject? context = null) => MInfo(m, s + LuaStack(), context);
    public static void MWarning2Lua(string m, string s, EngineObject? context = null) => MWarning2(m, s + LuaStack(), context);
    public static void MWarningLua(string m, string s, EngineObject? context = null) => MWarning(m, s + LuaStack(), context);
    public static void MErrorLua(string m, string s, EngineObject? context = null) => MError(m, s + LuaStack(), context);

    /// <summary>
    /// Carries two traces: the script's own inside the text, and the given one, which Write appends
    /// as the last section.
    /// </summary>
    public static void Warning2Lua(string s, string? stack, EngineObject? context = null) => Warning2(s + LuaStack(), stack, context);
    public static void ErrorLua(string s, string? stack, EngineObject? context = null) => Error(s + LuaStack(), stack, context);

    public static void MWarning2Lua(string m, string s, string? stack, EngineObject? context = null) =>
        MWarning2(m, s + LuaStack(), stack, context);

    public static void MWarningLua(string m, string s, string? stack, EngineObject? context = null) =>
        MWarning(m, s + LuaStack(), stack, context);

    public static void MErrorLua(string m, string s, string? stack, EngineObject? context = null) =>
        MError(m, s + LuaStack(), stack, context);

    /// <summary>
    /// The one way from the level forms to the engine.
    /// </summary>
    private static void Write(KestLogLevel at, string? module, string s, string? stackTrace, EngineObject? context)
    {
        // The second test exempts all that ranks above Info. With the level at Error, an Info line
        // is dropped but a Warning is still written.
        if (at < level && at <= KestLogLevel.Info) return;
        // A level without a tag ends here, before any text is built.
        if (TagOf(at) is not { } tag) return;
        // A warning of module Shop starts with warnTag followed by
        // <color=#D1F4FFFF>[Shop]</color>.
        var head = module is null ? tag : $"{tag}<color=#{moduleColor}>[{module}]</color>";
        // The tag gets a line to itself because ConsoleLog splits only at a tag between two line
        // breaks.
        var text = string.IsNullOrEmpty(stackTrace) ? head + s : $"{head}{s}\n{InMsgStackTraceTag}\n{stackTrace}";
        // The engine wants an exception object here, so the finished text becomes its message. It
        // is never thrown and thus has no stack trace of its own. Levels not named in this chain
        // go out as information.
        if (at == KestLogLevel.Exception) EngineLog.Exception(new Exception(text), context);
        else if (at == KestLogLevel.Error) EngineLog.Error(text, context);
        else if (at == KestLogLevel.Warning) EngineLog.Warning(text, context);
        else EngineLog.Info(text, context);
    }

    /// <summary>
    /// Null means that the level has no output; Write relies on it to leave early.
    /// </summary>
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

    /// <summary>The traceback of the running script as a section of a log text, or nothing.</summary>
    public static string LuaStack()
    {
        // Without a callback the whole chain gives null, and the result is an empty string that
        // can be appended unseen. The heading is removed because LuaSection sets its own tag.
        var trace = getLuaStackCallback?.Invoke().Replace(luaTraceback, "").Trim();
        return string.IsNullOrEmpty(trace) ? "" : LuaSection(trace);
    }

    /// <summary>Gives the traceback at the end of a script error its own section.</summary>
    public static string LuaStackFormat(string luaErrorMsg)
    {
        // A text without the heading comes back untouched. "boom", then the heading, then
        // "x.lua:3" on lines of their own become "boom", "[LuaTrace]" and "x.lua:3".
        var cut = luaErrorMsg.IndexOf(luaTraceback, StringComparison.Ordinal);
        return cut < 0 ? luaErrorMsg : luaErrorMsg[..cut].Trim() + LuaSection(luaErrorMsg[(cut + luaTraceback.Length)..]);
    }

    /// <summary>
    /// Starts with a line break so that the tag never shares a line with the text before it. Lines
    /// are trimmed, blank ones dropped, and each one kept ends with a line break.
    /// </summary>
    private static string LuaSection(string trace) =>
        $"\n{LuaTraceTag}\n"
            + string.Concat(trace.Split('\n').Select(line => line.Trim()).Where(line => line != "").Select(line => line + "\n"));

    /// <summary>Moves the sections of a logged text into the stack trace and makes that one line without the logger's own frames.</summary>
    public static void HandleMessageAndTrace(ref string message, [NotNull] ref string? stackTrace)
    {
        // The first line names the source of the trace: the engine's if it gave one, else the
        // current call stack. The 1 skips the frame of this method itself.
        stackTrace = string.IsNullOrEmpty(stackTrace)
            ? "[SystemStack]\n" + new StackTrace(1, fNeedFileInfo: true)
            : "[OrreryStack]\n" + stackTrace;
        // [StackTrace] has to go first. Each move takes everything from its tag to the end, so
        // starting with [LuaTrace] would carry a [StackTrace] section behind it along in the same
        // piece.
        MoveSection(InMsgStackTraceTag, ref message, ref stackTrace);
        MoveSection(LuaTraceTag, ref message, ref stackTrace);
        // Filtering comes last, so it covers the moved sections as well as the trace that was
        // passed in.
        stackTrace = JoinLines(stackTrace, loggingFrames, lineMark);
    }

    /// <summary>
    /// Works on the first occurrence of the tag and changes neither text when there is none.
    /// </summary>
    private static void MoveSection(string tag, ref string message, ref string stackTrace)
    {
        var cut = message.IndexOf(tag, StringComparison.Ordinal);
        if (cut < 0) return;
        // The tag is written again in front of the section, so that the joined trace still shows
        // where each part came from.
        stackTrace += $"\n{tag}\n{message[(cut + tag.Length)..].Trim()}";
        message = message[..cut].Trim();
    }

    /// <summary>Strips the colour tags.</summary>
    public static void HandleColorForPureText(ref string message, [NotNull] ref string? stackTrace)
    {
        // Only the message is stripped; the trace is merely changed from null to an empty string.
        message = PureText(message);
        stackTrace ??= "";
    }

    /// <summary>
    /// Only the tags go, not what they enclose: errorTag followed by "boom" becomes "[Error]boom".
    /// </summary>
    internal static string PureText(string message) => ColorTag().Replace(message, "").Replace("</color>", "");

    /// <summary>Makes a text safe between the quotes of hand-written JSON.</summary>
    public static void HandleCharForJSON([NotNull] ref string? message) =>
        message = (message ?? "").Replace('"', '*').Replace('\'', '*').Replace('\\', '/').Replace("\r", "").Replace('\t', ' ')
            .Replace("\n", lineMark);

    /// <summary>
    /// True if one of the names occurs anywhere in the line, with case respected. ConsoleLog uses
    /// it to leave the logger out of the places it prints.
    /// </summary>
    internal static bool IsLoggingFrame(string line) => loggingFrames.Any(line.Contains);

    /// <summary>The trace without the lines that hold any of the keywords.</summary>
    public static string SkipStack(string trace, params string[] keywords) => JoinLines(trace, keywords, "\n");

    /// <summary>
    /// A line is dropped whole when it contains one of the given texts; the others are trimmed and
    /// each, the last included, gets the ending. With " [N] ", the lines "at A", "at KestLog.Write"
    /// and "at B" become "at A [N] at B [N] ". An empty trace counts as one empty line and yields
    /// just the ending.
    /// </summary>
    private static string JoinLines(string trace, string[] dropped, string end) =>
        string.Concat(trace.Split('\n').Where(line => !dropped.Any(line.Contains)).Select(line => line.Trim() + end));
}
