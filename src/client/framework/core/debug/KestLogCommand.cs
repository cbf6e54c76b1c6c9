namespace Game;

/// <summary>Does what a tester types, with up to four texts, and tells the result, if there is one.</summary>
public delegate string? KestLogCommandFunction(string? p1, string? p2, string? p3, string? p4);

/// <summary>The commands that a tester can run in the game.</summary>
public static class KestLogCommand
{
    /// <summary>Needs debug mode and developer mode.</summary>
    public const int CommandLevel_Any = 0;

    /// <summary>Needs developer mode.</summary>
    public const int CommandLevel_DevMode = 1;

    /// <summary>Exists only inside an editor, which this game doesn't have.</summary>
    public const int CommandLevel_Editor = 2;

    private const int mostParams = 4;

    private static readonly OrderedDictionary<string, CmdItem> _dict = [];

    private sealed record CmdItem(KestLogCommandFunction func, int paramCount, Color color, bool quickPath);

    static KestLogCommand() => Engine.OnReset(() =>
    {
        _dict.Clear();
        isDebug = false;
        isDevMode = false;
        instance = null;
    });

    public static bool isDebug { get; private set; }
    public static bool isDevMode { get; private set; }
    public static KestLogCommandMainPanel? instance { get; private set; }

    public static void Init(KestLogCommandMainPanel? mainPanel) => instance = mainPanel;
    public static void SetDebug(bool yes) => isDebug = yes;
    public static void SetDevMode(bool yes) => isDevMode = yes;

    public static bool Register(string name, KestLogCommandFunction func, int paramCount, bool quickPath, int level) =>
        Register(name, func, paramCount, Color.clear, quickPath, level);

    /// <summary>Adds a command; on the quick path it gets a button of its own if it takes no texts.</summary>
    public static bool Register(string name, KestLogCommandFunction func, int paramCount, Color color, bool quickPath, int level)
    {
        if (!IsAllowed(level)) return false;
        EngineLog.Info($"KestLogCommand.Register : {name} ({paramCount})");
        var item = new CmdItem(func, paramCount, color, quickPath && paramCount == 0);
        if (!_dict.TryAdd(name, item))
        {
            EngineLog.Warning($"KestLogCommand.Register : fail,{name} is existed");
            return false;
        }
        ShowQuickPath(item);
        return true;
    }

    private static bool IsAllowed(int level)
    {
        if (level is CommandLevel_Any) return isDebug && isDevMode;
        if (level is CommandLevel_DevMode) return isDevMode;
        if (level is not CommandLevel_Editor) EngineLog.Info($"KestLogCommand.Register : unknown command-level: {level}");
        return false;
    }

    public static void Unregister(string name)
    {
        if (!_dict.TryGetValue(name, out var item)) return;
        EngineLog.Info($"KestLogCommand.Unregister : {name}");
        _dict.Remove(name);
        ShowQuickPath(item);
    }

    private static void ShowQuickPath(CmdItem changed)
    {
        if (changed.quickPath && instance != null) instance.UpdateQuickPathButtons();
    }

    /// <summary>Runs a command; false, and the reason as its result, when it is unknown or lacks a text.</summary>
    public static bool Call(string name, string? p1, string? p2, string? p3, string? p4, out string result)
    {
        if (!_dict.TryGetValue(name, out var item))
        {
            result = "error, unknown command";
            return false;
        }
        string?[] texts = [p1, p2, p3, p4];
        var missing = Array.FindIndex(texts, 0, Math.Clamp(item.paramCount, 0, mostParams), string.IsNullOrEmpty);
        result = missing < 0 ? item.func(p1, p2, p3, p4) ?? "" : $"error, param{missing + 1} is need";
        return missing < 0;
    }

    public static List<string> GetAllCommands() => [.. _dict.Keys];
    public static List<string> GetQuickPathCommands() =>
        [.. _dict.Where(command => command.Value.quickPath).Select(command => command.Key)];
    public static int GetParamCount(string name) => _dict.TryGetValue(name, out var item) ? item.paramCount : 0;
    public static Color GetColor(string name) => _dict.TryGetValue(name, out var item) ? item.color : Color.clear;
}
