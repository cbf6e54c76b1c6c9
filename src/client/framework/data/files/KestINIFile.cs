namespace Game;

/// <summary>Settings of the form "key = value", a line each; "#" begins a comment.</summary>
public class KestINIFile
{
    private readonly Dictionary<string, string> _mainConfig = [];

    public IReadOnlyDictionary<string, string> configDict => _mainConfig;

    /// <summary>Reads a file; of a key that occurs again the last value counts.</summary>
    public void Load(string filename)
    {
        try
        {
            foreach (var line in File.ReadLines(filename)) ReadLine(line);
        }
        catch (Exception)
        {
            KestLog.MError("KestINIFile", $"Load fail: {filename}");
        }
    }

    /// <summary>Reads a text that comes with the game.</summary>
    public void LoadResource(string path)
    {
        if (Assets.Load<TextAsset>(path) is { } asset)
            foreach (var line in asset.text.AsSpan().EnumerateLines()) ReadLine(line.ToString());
        else KestLog.MError("KestINIFile", $"LoadResource fail: {path}");
    }

    public void LoadStr(string str)
    {
        foreach (var line in str.Split('\n')) ReadLine(line.Trim());
    }

    public string Get(string name, string defaultValue = "") => _mainConfig.GetValueOrDefault(name, defaultValue);
    public int GetInt(string name, int defaultValue = 0) => Numbers.ReadInt(_mainConfig.GetValueOrDefault(name), defaultValue);
    public float GetFloat(string name, float defaultValue = 0) => Numbers.ReadFloat(_mainConfig.GetValueOrDefault(name), defaultValue);

    public bool GetBool(string name, bool defaultValue = false) =>
        _mainConfig.TryGetValue(name, out var text) ? IsYes(text) : defaultValue;

    internal static bool IsYes(string text) => text is "yes" or "Yes" or "true" or "True" or "on" or "On" or "1";

    /// <summary>Gives keys that stand in a file new values and leaves the rest of it alone.</summary>
    public void Set(string filename, IReadOnlyDictionary<string, string> setValue)
    {
        try
        {
            Storage.Write(filename, string.Concat(File.ReadAllLines(filename).Select(line => Rewritten(line, setValue) + "\n")));
        }
        catch (Exception)
        {
            KestLog.MError("KestINIFile", $"Set fail: {filename}");
        }
    }

    private static bool IsComment(string line) => line is "" or ['#', ..];

    private static string Rewritten(string line, IReadOnlyDictionary<string, string> setValue)
    {
        if (IsComment(line)) return line;
        var trimmed = line.Trim();
        var key = trimmed.Split('=')[0].Trim();
        return trimmed.Contains('=') && setValue.TryGetValue(key, out var value) ? $"{key} = {value}" : trimmed;
    }

    private void ReadLine(string line)
    {
        if (IsComment(line) || line.Split('=', 2) is not [var key, var value]) return;
        value = value.Trim();
        _mainConfig[key.Trim()] = value is ['"', .. var quoted, '"'] ? quoted : value;
    }
}
