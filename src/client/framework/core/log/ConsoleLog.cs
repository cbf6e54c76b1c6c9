/*
 * Listens to EngineLog and turns each entry into console text. LineOf reads back the tags that
 * KestLog.Write put at the head, prints time, level and module, then the plain text, and sets the
 * places below it. PlacesOf picks these from the entry's own sections or from the engine's trace,
 * and PlacesIn shortens each frame. The regular expressions depend on the tag formats in KestLog,
 * so both have to change together.
 */
using System.Text;
using System.Text.RegularExpressions;

namespace Game;

/// <summary>Writes the engine's log to the console: one line an entry, warnings and errors with their place.</summary>
public static partial class ConsoleLog
{
    private const int longestTrace = 12;
    private const string indent = "\n    ";
    private const string anyException = "Exception: ";

    private static readonly bool isColored = !Console.IsOutputRedirected
        && string.IsNullOrEmpty(Environment.GetEnvironmentVariable("NO_COLOR"));

    /// <summary>
    /// Takes six colour digits and skips the last two; the module's tag may be absent.
    /// </summary>
    [GeneratedRegex(@"^<color=#(?<color>\w{6})\w\w>\[(?<level>\w+)\]</color>(?:<color=[^>]+>\[(?<module>[^\]]*)\]</color>)?")]
    private static partial Regex Head();

    /// <summary>
    /// The group does not capture, so Split returns only the texts between the tags, not the tags.
    /// </summary>
    [GeneratedRegex(@"\n\[(?:StackTrace|LuaTrace)\]\n")]
    private static partial Regex Section();

    [GeneratedRegex(@"^at (?<method>[^(]+)\(.*?\)(?: in .*?(?<file>[^/\\]+):line (?<line>\d+))?")]
    private static partial Regex Frame();

    /// <summary>
    /// Each call adds another handler, so a second call would print entries twice.
    /// </summary>
    public static void Start() =>
        EngineLog.received += (message, trace, type) => Console.Out.WriteLine(LineOf(message, trace, type, isColored));

    internal static string LineOf(string message, string trace, LogType type, bool colored)
    {
        // The prefix has to go first, since Head matches a tag only at the very start.
        if (type == LogType.Exception && message.StartsWith(anyException)) message = message[anyException.Length..];
        var head = Head().Match(message);
        // An untagged entry keeps its whole message and borrows the level and colour of its type.
        if (!head.Success) head = Head().Match(TagOf(type));
        else message = message[head.Length..];
        // Padded before colouring, because the escape codes would count as characters: "Warn" gets
        // two spaces.
        var level = head.Groups["level"].Value.PadRight(6);
        if (colored) level = $"\e[38;2;{Channel(head, 0)};{Channel(head, 2)};{Channel(head, 4)}m{level}\e[0m";
        var line = new StringBuilder($"{DateTime.Now:HH:mm:ss.fff} {level} ");
        if (head.Groups["module"].Success) line.Append($"[{head.Groups["module"]}] ");
        var sections = Section().Split(message);
        // Splits the first section into frames, under true, and ordinary lines, under false; a
        // missing key gives an empty sequence.
        var text = KestLog.PureText(sections[0].Trim()).Split('\n').ToLookup(part => Frame().IsMatch(part.Trim()));
        line.AppendJoin(indent, text[false]);
        foreach (var place in PlacesOf([.. text[true], .. sections[1..]], trace, type)) line.Append($"{indent}at {place}");
        return line.ToString();
    }

    /// <summary>The places that the entry tells itself, else where it was written.</summary>
    private static IEnumerable<string> PlacesOf(string[] told, string trace, LogType type)
    {
        // Places told by the entry replace the engine's trace altogether, even for a plain log
        // line.
        if (told.Length > 0) return told.SelectMany(PlacesIn).Distinct().Take(longestTrace);
        // An exception shows up to 12 places, a plain log line none, and the rest only the topmost
        // that PlacesIn lets through.
        var depth = type switch
        {
            LogType.Exception => longestTrace,
            LogType.Log => 0,
            _ => 1,
        };
        return PlacesIn(trace).Take(depth);
    }

    private static IEnumerable<string> PlacesIn(string trace)
    {
        foreach (var line in trace.Split('\n', StringSplitOptions.TrimEntries | StringSplitOptions.RemoveEmptyEntries))
        {
            var frame = Frame().Match(line);
            var method = frame.Groups["method"].Value;
            // Lines that are not host frames, such as those of a script traceback, pass unchanged.
            // A frame becomes, for example, "Game.Shop.Open (Shop.cs:12)".
            if (!frame.Success) yield return line;
            else if (!KestLog.IsLoggingFrame(method) && !IsScriptBridge(method))
                yield return frame.Groups["file"].Success ? $"{method} ({frame.Groups["file"]}:{frame.Groups["line"]})" : method;
        }
    }

    /// <summary>Between scripts and host lies much that says nothing about either.</summary>
    private static bool IsScriptBridge(string method) => method.StartsWith("KestLua.") || method.StartsWith("lambda_method");

    private static string TagOf(LogType type) => type switch
    {
        LogType.Log => KestLog.infoTag,
        LogType.Warning => KestLog.warnTag,
        LogType.Assert => KestLog.assertionTag,
        LogType.Exception => KestLog.exceptionTag,
        _ => KestLog.errorTag,
    };

    /// <summary>
    /// Reads two hex digits: for FF6200, positions 0, 2 and 4 give 255, 98 and 0.
    /// </summary>
    private static int Channel(Match head, int at) => Convert.ToInt32(head.Groups["color"].Value.Substring(at, 2), 16);
}
