namespace KestLua;

/// <summary>Finds scripts among the updated and built-in content, or as loose files while the game is being developed.</summary>
public sealed class KestLuaLoader : LuaFiles
{
    private const string extension = ".lua";

    static KestLuaLoader() => Engine.OnReset(() => runFromSource = false);

    private KestLuaLoader()
    {
        beZip = !KestURConfig.devMode && !runFromSource;
        searchPaths.Add($"{scriptFolder}/?{extension}");
    }

    /// <summary>Scripts are read as loose files, even if all else comes from bundles.</summary>
    public static bool runFromSource { get; set; }

    /// <summary>The loader, installed on first use.</summary>
    public static KestLuaLoader Instance
    {
        get
        {
            if (instance is KestLuaLoader known) return known;
            var made = new KestLuaLoader();
            instance = made;
            return made;
        }
    }

    public bool HasFile(string fileName) => beZip ? ReadFile(fileName) is not null : !string.IsNullOrEmpty(FindFile(fileName));

    public override byte[]? ReadFile(string fileName)
    {
        if (!beZip) return FindFile(fileName) is { } path && File.Exists(path) ? File.ReadAllBytes(path) : null;
        var bytes = KestResourceManager.instance.Living()?.LoadLua(KestURConfig.luaAssetBundleName, WithoutExtension(fileName));
        return bytes is { Length: > 0 } ? bytes : null;
    }

    public override string? FindFile(string fileName)
    {
        if (fileName.Length == 0) return "";
        if (Path.IsPathRooted(fileName)) return WithoutExtension(fileName) + extension;
        fileName = WithoutExtension(fileName);
        return base.FindFile(fileName) ?? FindOverride(fileName.Replace('\\', '/'));
    }

    /// <summary>A folder whose name begins with "_" can hold scripts for the folder around it.</summary>
    private static string? FindOverride(string fileName)
    {
        var cut = fileName.LastIndexOf('/');
        if (cut < 0) return null;
        var folder = Path.Combine(scriptFolder, fileName[..cut]);
        if (!Directory.Exists(folder)) return null;
        var own = fileName[(cut + 1)..] + extension;
        return Directory.EnumerateDirectories(folder, "_*").Select(found => $"{found}/{own}").FirstOrDefault(File.Exists);
    }

    internal List<string> NamesIn(string folder)
    {
        var path = $"{KestURConfig.luaAssetBundleName}/{folder}";
        List<string> builtIn = [.. Assets.LoadAll<TextAsset>(path).Select(script => script.name)];
        string[] updated = beZip ? [.. KestAssetBundleManager.instance.NamesIn(path)] : [];
        // Bundles know their files in small letters only, and scripts that ask for one by its name must not load it twice.
        return updated.Length == 0 ? builtIn : [.. updated.Select(name => builtIn.Find(known => IsSame(known, name)) ?? name)];
    }

    private static bool IsSame(string one, string other) => one.Equals(other, StringComparison.OrdinalIgnoreCase);

    private static string WithoutExtension(string fileName) =>
        fileName.EndsWith(extension, StringComparison.Ordinal) ? fileName[..^extension.Length] : fileName;
}
