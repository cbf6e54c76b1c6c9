namespace Game;

/// <summary>Keeps every icon that a page has asked for, and remembers those that are missing.</summary>
public static class IconCacheManager
{
    private static readonly Dictionary<(string path, string file), Sprite?> icons = [];

    static IconCacheManager() => Engine.OnReset(icons.Clear);

    public static Sprite? GetIcon(string path, string file)
    {
        if (icons.TryGetValue((path, file), out var known)) return known;
        return icons[(path, file)] = KestResourceManager.instance!.LoadAsset_Sprite(path, file);
    }

    /// <summary>Elites, craft and many bosses share the picture of another ship.</summary>
    public static Sprite? UnitIcon(string unit) =>
        GetIcon("GUI/UnitIcon", unit) ?? GetIcon("GUI/UnitIcon", SimpleUnitDefine.GetItem(unit)?.icon ?? "");

    public static Sprite? CommonIcon(string file) => GetIcon("GUI/CommonIcon", file);
}
