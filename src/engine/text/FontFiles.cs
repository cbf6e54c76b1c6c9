namespace Orrery;

/// <summary>The font files that are installed on the system.</summary>
internal static class FontFiles
{
    private static readonly string home = Environment.GetFolderPath(Environment.SpecialFolder.UserProfile);
    private static readonly string[] folders = ["/usr/share/fonts", "/usr/local/share/fonts", $"{home}/.local/share/fonts",
        $"{home}/.fonts"];
    private static readonly Lazy<Dictionary<string, string>> files = new(FindAll);

    /// <summary>The path of a font by the name of its file without extension.</summary>
    internal static string? Find(string name) => files.Value.GetValueOrDefault(name);

    private static Dictionary<string, string> FindAll()
    {
        var all = new Dictionary<string, string>(StringComparer.OrdinalIgnoreCase);
        var options = new EnumerationOptions { RecurseSubdirectories = true, IgnoreInaccessible = true };
        foreach (var folder in folders.Where(Directory.Exists))
            foreach (var path in Directory.EnumerateFiles(folder, "*.?t?", options))
                all.TryAdd(Path.GetFileNameWithoutExtension(path), path);
        return all;
    }
}
