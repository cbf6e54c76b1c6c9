using System.Collections;

namespace Game;

/// <summary>How the static tables load: what fails is logged under the table's name, and the table stays as it was.</summary>
internal static class Tables
{
    public const string config = "Data/Config";
    public const string define = "Data/Define";
    public const string info = "Data/Info";

    public static KestResourceManager resources =>
        KestResourceManager.instance.Living()
            ?? throw new InvalidOperationException("tables can't be read before there is a resource manager");

    /// <summary>Reads a table from one file and hands it over.</summary>
    /// <param name="table">The name for the log; that of the record's class when it isn't given.</param>
    /// <param name="mayBeEmpty">Whether a table without entries will do.</param>
    public static bool Load<T>(string folder, string file, Action<T> use, string? table = null, bool mayBeEmpty = true) where T : class =>
        Load(table ?? typeof(T).Name, () =>
        {
            var loaded = resources.LoadXmlData<T>(folder, file);
            if (loaded is null || !mayBeEmpty && loaded is ICollection { Count: 0 }) return false;
            use(loaded);
            return true;
        });

    /// <summary>Runs the loading of a table; an error, or false for nothing found, is logged and gives false.</summary>
    public static bool Load(string table, Func<bool> load)
    {
        try
        {
            if (load()) return true;
            KestLog.Error($"{table} Init fail(null)");
        }
        catch (Exception error)
        {
            KestLog.Error($"{table} Init fail: {error.Message}", error.StackTrace);
        }
        return false;
    }

    /// <summary>
    /// Hands over each record of a folder below "Data"; one that can't be read or taken over is left out with an error line.
    /// </summary>
    public static void LoadFolder<T>(string folder, Action<string, T> add) where T : class =>
        resources.LoadAllXmlData<T>($"Data/{folder}", (name, record) =>
        {
            try
            {
                // What is wrong with an unreadable file has been logged where it was read.
                add(name, record ?? throw new FormatException("the file can't be read"));
            }
            catch (Exception error)
            {
                EngineLog.Error($"{folder}/{name} has some error: {error.Message}");
            }
        });
}
