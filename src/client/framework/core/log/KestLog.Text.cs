using System.Diagnostics;
using System.Diagnostics.CodeAnalysis;
using System.Text.RegularExpressions;

namespace Game;

/// <content>Turns log entries and tracebacks into plain texts for files and servers.</content>
public static partial class KestLog
{
    private const string luaTraceback = "stack traceback:";
    private const string lineMark = " [N] ";

    /// <summary>Frames that say how an entry was logged, not where.</summary>
    private static readonly string[] loggingFrames = ["KestErrorCatch", "KestLog", "Orrery.EngineLog", "System.Environment.get_StackTrace"];

    [GeneratedRegex("<color=(.+?)>")]
    private static partial Regex ColorTag();

    /// <summary>The traceback of the running script as a section of a log text, or nothing.</summary>
    public static string LuaStack()
    {
        var trace = getLuaStackCallback?.Invoke().Replace(luaTraceback, "").Trim();
        return string.IsNullOrEmpty(trace) ? "" : LuaSection(trace);
    }

    /// <summary>Gives the traceback at the end of a script error its own section.</summary>
    public static string LuaStackFormat(string luaErrorMsg)
    {
        var cut = luaErrorMsg.IndexOf(luaTraceback, StringComparison.Ordinal);
        return cut < 0 ? luaErrorMsg : luaErrorMsg[..cut].Trim() + LuaSection(luaErrorMsg[(cut + luaTraceback.Length)..]);
    }

    private static string LuaSection(string trace) =>
        $"\n{LuaTraceTag}\n"
            + string.Concat(trace.Split('\n').Select(line => line.Trim()).Where(line => line != "").Select(line => line + "\n"));

    /// <summary>Moves the sections of a logged text into the stack trace and makes that one line without the logger's own frames.</summary>
    public static void HandleMessageAndTrace(ref string message, [NotNull] ref string? stackTrace)
    {
        stackTrace = string.IsNullOrEmpty(stackTrace)
            ? "[SystemStack]\n" + new StackTrace(1, fNeedFileInfo: true)
            : "[OrreryStack]\n" + stackTrace;
        MoveSection(InMsgStackTraceTag, ref message, ref stackTrace);
        MoveSection(LuaTraceTag, ref message, ref stackTrace);
        stackTrace = JoinLines(stackTrace, loggingFrames, lineMark);
    }

    private static void MoveSection(string tag, ref string message, ref string stackTrace)
    {
        var cut = message.IndexOf(tag, StringComparison.Ordinal);
        if (cut < 0) return;
        stackTrace += $"\n{tag}\n{message[(cut + tag.Length)..].Trim()}";
        message = message[..cut].Trim();
    }

    /// <summary>Strips the colour tags.</summary>
    public static void HandleColorForPureText(ref string message, [NotNull] ref string? stackTrace)
    {
        message = PureText(message);
        stackTrace ??= "";
    }

    internal static string PureText(string message) => ColorTag().Replace(message, "").Replace("</color>", "");

    /// <summary>Makes a text safe between the quotes of hand-written JSON.</summary>
    public static void HandleCharForJSON([NotNull] ref string? message) =>
        message = (message ?? "").Replace('"', '*').Replace('\'', '*').Replace('\\', '/').Replace("\r", "").Replace('\t', ' ')
            .Replace("\n", lineMark);

    internal static bool IsLoggingFrame(string line) => loggingFrames.Any(line.Contains);

    /// <summary>The trace without the lines that hold any of the keywords.</summary>
    public static string SkipStack(string trace, params string[] keywords) => JoinLines(trace, keywords, "\n");

    private static string JoinLines(string trace, string[] dropped, string end) =>
        string.Concat(trace.Split('\n').Where(line => !dropped.Any(line.Contains)).Select(line => line.Trim() + end));
}
