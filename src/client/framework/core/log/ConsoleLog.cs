using System.Text;
using System.Text.RegularExpressions;

namespace Game;

/// <summary>Writes the engine's log to the console: one line an entry, warnings and errors with their place.</summary>
public static partial class ConsoleLog
{
    private const int longestTrace = 12;
    private const string indent = "\n    ";

    private static readonly bool isColored = !Console.IsOutputRedirected && string.IsNullOrEmpty(Environment.GetEnvironmentVariable("NO_COLOR"));

    [GeneratedRegex(@"^<color=#(?<color>\w{6})\w\w>\[(?<level>\w+)\]</color>(?:<color=[^>]+>\[(?<module>[^\]]*)\]</color>)?")]
    private static partial Regex Head();

    [GeneratedRegex(@"^\s*at (?<method>[^(]+)\(.*?\)(?: in .*?(?<file>[^/\\]+):line (?<line>\d+))?", RegexOptions.Multiline)]
    private static partial Regex Frame();

    public static void Start() => EngineLog.received += (message, trace, type) => Console.Out.WriteLine(LineOf(message, trace, type, isColored));

    internal static string LineOf(string message, string trace, LogType type, bool colored)
    {
        var head = Head().Match(message);
        if (!head.Success) head = Head().Match(TagOf(type));
        else message = message[head.Length..];
        var level = head.Groups["level"].Value.PadRight(6);
        if (colored) level = $"\e[38;2;{Channel(head, 0)};{Channel(head, 2)};{Channel(head, 4)}m{level}\e[0m";
        var line = new StringBuilder($"{DateTime.Now:HH:mm:ss.fff} {level} ");
        if (head.Groups["module"].Success) line.Append($"[{head.Groups["module"]}] ");
        return line.Append(KestLog.PureText(message.Trim()).Replace("\n", indent)).Append(PlaceOf(trace, type)).ToString();
    }

    private static string PlaceOf(string trace, LogType type)
    {
        if (type == LogType.Log) return "";
        var places = from Match frame in Frame().Matches(trace)
                     let method = frame.Groups["method"].Value
                     where !KestLog.IsLoggingFrame(method)
                     select frame.Groups["file"].Success ? $"{method} ({frame.Groups["file"]}:{frame.Groups["line"]})" : method;
        return string.Concat(places.Take(type == LogType.Exception ? longestTrace : 1).Select(place => $"{indent}at {place}"));
    }

    private static string TagOf(LogType type) => type switch
    {
        LogType.Log => KestLog.infoTag,
        LogType.Warning => KestLog.warnTag,
        LogType.Assert => KestLog.assertionTag,
        LogType.Exception => KestLog.exceptionTag,
        _ => KestLog.errorTag,
    };

    private static int Channel(Match head, int at) => Convert.ToInt32(head.Groups["color"].Value.Substring(at, 2), 16);
}
