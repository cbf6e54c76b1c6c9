/*
 * Decides which log messages KestLogCollector drops before they reach a receiver. Init loads a
 * text list through the resource manager, Read sorts its lines into one Mask for errors and one
 * for warnings, and the two IsMask methods test messages against them. Until Init has run, both
 * masks are empty and nothing is dropped.
 */
namespace Game;

/// <summary>Knows errors and warnings that mean nothing: "E:" or "W:" and their beginning, or "E*:" and beginning|part|part.</summary>
public static class KestLogErrorMask
{
    private const string fileName = "ErrorMask";

    private static readonly Mask errors = new();
    private static readonly Mask warnings = new();
    private static bool _init;

    static KestLogErrorMask() => Engine.OnReset(() =>
    {
        errors.Clear();
        warnings.Clear();
        _init = false;
    });

    /// <summary>Reads the list in a folder, once.</summary>
    public static void Init(string path)
    {
        if (_init) return;
        // Set before loading, so a list that fails to load is reported once and not tried again
        // until the engine resets.
        _init = true;
        try
        {
            var text = KestResourceManager.instance.Living()?.LoadText(path, fileName, "txt")
                ?? throw new FileNotFoundException($"no {path}/{fileName}");
            foreach (var line in text.Split('\n')) Read(line.Trim());
        }
        catch (Exception error)
        {
            KestLog.Warning($"KestErrorMask Init fail: {error.Message}", error.StackTrace);
        }
    }

    /// <summary>
    /// Blank lines and those starting with # are skipped. A line without a known prefix counts as
    /// the beginning of an error, as if it had "E:" in front.
    /// </summary>
    private static void Read(string line)
    {
        if (line == "" || line.StartsWith('#')) return;
        if (line.StartsWith("E:")) errors.beginnings.Add(line[2..].Trim());
        else if (line.StartsWith("W:")) warnings.beginnings.Add(line[2..].Trim());
        else if (line.StartsWith("E*:")) errors.patterns.Add(line[3..].Trim().Split('|'));
        else if (line.StartsWith("W*:")) warnings.patterns.Add(line[3..].Trim().Split('|'));
        else errors.beginnings.Add(line);
    }

    public static bool IsMaskError(string msg) => errors.Fits(msg);
    public static bool IsMaskWarning(string msg) => warnings.Fits(msg);

    private sealed class Mask
    {
        internal readonly List<string> beginnings = [];
        internal readonly List<string[]> patterns = [];

        /// <summary>
        /// One fitting entry is enough. The pattern "Load|png|jpg" fits "Load a.jpg failed", since
        /// one of the later parts suffices, but not "Load a.txt failed".
        /// </summary>
        internal bool Fits(string message) =>
            beginnings.Exists(message.StartsWith)
                || patterns.Exists(parts => message.StartsWith(parts[0]) && parts.Skip(1).Any(message.Contains));

        internal void Clear()
        {
            beginnings.Clear();
            patterns.Clear();
        }
    }
}
