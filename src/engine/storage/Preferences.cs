/*
 * Keeps all values in memory as three dictionaries that mirror one JSON file in the data folder.
 * Everything reaches them through the getter of all, which loads the file on first use and again
 * once Storage.dataFolder names another folder. A changed value or a deleted key rewrites the
 * whole file at once. A failed write is only logged, and the values in memory stay.
 */
using System.Text.Json;
using System.Text.Json.Serialization;

namespace Orrery;

/// <summary>Small values that outlast the game; each is stored before the call that sets it returns, if the disk takes it.</summary>
public static partial class Preferences
{
    private const string fileName = "preferences.json";

    private static Values? values;
    /// <summary>
    /// The folder that values was loaded for; whoever sets one must set the other, or the getter
    /// reads the file again over them.
    /// </summary>
    private static string openFolder = "";

    /// <summary>All values; a key stands in one of the three only.</summary>
    internal sealed record Values(Dictionary<string, int> ints, Dictionary<string, float> floats, Dictionary<string, string> texts);

    [JsonSerializable(typeof(Values))]
    [JsonSourceGenerationOptions(WriteIndented = true, NumberHandling = JsonNumberHandling.AllowNamedFloatingPointLiterals)]
    private sealed partial class Format : JsonSerializerContext;

    private static Values all
    {
        get
        {
            if (values is null || openFolder != Storage.dataFolder) values = Read();
            return values;
        }
    }

    public static int GetInt(string key, int absent = 0) => all.ints.GetValueOrDefault(key, absent);
    public static float GetFloat(string key, float absent = 0) => all.floats.GetValueOrDefault(key, absent);
    public static string GetText(string key, string absent = "") => all.texts.GetValueOrDefault(key, absent);

    public static void SetInt(string key, int value) => Set(all.ints, key, value);
    public static void SetFloat(string key, float value) => Set(all.floats, key, value);
    public static void SetText(string key, string value) => Set(all.texts, key, value);

    public static bool Has(string key) => all.ints.ContainsKey(key) || all.floats.ContainsKey(key) || all.texts.ContainsKey(key);

    public static void Delete(string key)
    {
        if (Remove(key)) Write();
    }

    public static void DeleteAll()
    {
        values = new Values([], [], []);
        // Without this the getter inside Write could see a changed folder and read the old file
        // back over the empty values.
        openFolder = Storage.dataFolder;
        Write();
    }

    private static void Set<T>(Dictionary<string, T> kind, string key, T value) where T : IEquatable<T>
    {
        // Equal values cost no write; Equals, unlike ==, also finds NaN equal to NaN.
        if (kind.TryGetValue(key, out var old) && value.Equals(old)) return;
        // Clears the key from the other kinds too: after SetInt("a", 1), SetText("a", "x") leaves
        // only the text.
        Remove(key);
        kind[key] = value;
        Write();
    }

    /// <summary>
    /// The single | runs all three removals, where || would stop at the first success.
    /// </summary>
    private static bool Remove(string key) => all.ints.Remove(key) | all.floats.Remove(key) | all.texts.Remove(key);

    private static void Write()
    {
        try
        {
            Storage.Write(fileName, JsonSerializer.SerializeToUtf8Bytes(all, Format.Default.Values));
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            EngineLog.Warning($"{fileName} can't be written, so the preferences last only until the game ends: {error.Message}");
        }
    }

    private static Values Read()
    {
        // Set before the attempt, or after a failed read each access would read and warn again.
        openFolder = Storage.dataFolder;
        var path = Path.Combine(openFolder, fileName);
        try
        {
            var found = File.Exists(path) ? JsonSerializer.Deserialize(File.ReadAllBytes(path), Format.Default.Values) : null;
            // JSON that parses but lacks one of the three dictionaries is passed over without a
            // warning.
            if (found is { ints: not null, floats: not null, texts: not null }) return found;
        }
        catch (Exception error) when (error is JsonException or IOException or UnauthorizedAccessException)
        {
            EngineLog.Warning($"{path} can't be read, so all preferences start anew: {error.Message}");
        }
        return new Values([], [], []);
    }
}
