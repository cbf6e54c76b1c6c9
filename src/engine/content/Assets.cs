namespace Orrery;

/// <summary>All content by path ("GUI/Hit", in any case, without extension), from a stack of bundles of which the newest wins.</summary>
public static class Assets
{
    private static readonly List<(Bundle bundle, string folder)> stack = [];
    private static readonly List<(Bundle bundle, string folder)> overlays = [];

    static Assets() => Engine.OnReset(CloseAll);

    /// <summary>Puts a source on top of the others until it is closed.</summary>
    public static Bundle Open(IContentSource source)
    {
        var bundle = new Bundle(source);
        Open(bundle);
        return bundle;
    }

    /// <summary>Puts a bundle on top of the others, as if it lay in a folder.</summary>
    public static void Open(Bundle bundle, string folder = "") => stack.Insert(0, (bundle, folder));

    /// <summary>Lets scenes be found in a bundle, and the references of files, before all others; loads by path don't see it.</summary>
    public static void Overlay(Bundle bundle, string folder) => overlays.Insert(0, (bundle, folder));

    /// <summary>Takes a bundle away and closes it; what was loaded from it lives on unless it shall go too.</summary>
    public static void Close(Bundle bundle, bool destroyLoaded = false)
    {
        stack.RemoveAll(entry => entry.bundle == bundle);
        overlays.RemoveAll(entry => entry.bundle == bundle);
        bundle.Close(destroyLoaded);
    }

    /// <summary>One asset, made once and then kept; null when there is none of this class.</summary>
    public static T? Load<T>(string path) where T : EngineObject => (T?)Load(typeof(T), path);

    public static EngineObject? Load(Type type, string path) => Load(stack, type, path);

    /// <summary>What a file means by a path.</summary>
    internal static EngineObject? Resolve(Type type, string path) => Load(overlays, type, path) ?? Load(stack, type, path);

    private static EngineObject? Load(List<(Bundle, string)> from, Type type, string path)
    {
        foreach (var (bundle, folder) in from)
            if (Inside(folder, path) is { } rest && bundle.Load(type, rest) is { } found) return found;
        return null;
    }

    /// <summary>All assets of a class in a folder and the folders below it, in the order of their paths.</summary>
    public static List<T> LoadAll<T>(string folder) where T : EngineObject => [.. LoadAll(typeof(T), folder).Cast<T>()];

    public static List<EngineObject> LoadAll(Type type, string folder)
    {
        var found = new SortedDictionary<string, ContentFile>(StringComparer.OrdinalIgnoreCase);
        foreach (var (bundle, at) in stack)
        {
            if (Inside(at, folder) is not { } rest) continue;
            foreach (var file in bundle.FilesIn(rest)) found.TryAdd(file.path[rest.Length..].TrimStart('/'), file);
        }
        return [.. found.Values.SelectMany(file => Bundle.AssetsOf(file, type))];
    }

    /// <summary>All assets of a class at one path in stored order, such as the sprites of a sheet.</summary>
    public static List<T> LoadWithParts<T>(string path) where T : EngineObject => [.. LoadWithParts(typeof(T), path).Cast<T>()];

    public static List<EngineObject> LoadWithParts(Type type, string path)
    {
        foreach (var (bundle, folder) in stack)
            if (Inside(folder, path) is { } rest && bundle.LoadWithParts(type, rest) is { Count: > 0 } found) return found;
        return [];
    }

    /// <summary>Destroys an asset with all that came from the same file; the next load makes it anew.</summary>
    public static void Unload(EngineObject asset) => ContentFile.OriginOf(asset)?.Forget(destroy: true);

    internal static IEnumerable<ContentFile> Find(string path)
    {
        foreach (var (bundle, folder) in overlays.Concat(stack))
            if (Inside(folder, path) is { } rest && bundle.Find(rest) is { Count: > 0 } files) return files;
        return [];
    }

    internal static ContentFile? FindScene(string name) =>
        scenes.FirstOrDefault(file => Path.GetFileNameWithoutExtension(file.path).Equals(name, StringComparison.OrdinalIgnoreCase));

    internal static IEnumerable<ContentFile> scenes => overlays.Concat(stack).SelectMany(entry => entry.bundle.scenes);

    /// <summary>The rest of a path below a folder; null when the path isn't there.</summary>
    private static string? Inside(string folder, string path)
    {
        if (folder.Length == 0) return path;
        if (!path.StartsWith(folder, StringComparison.OrdinalIgnoreCase)) return null;
        return path.Length == folder.Length ? "" : path[folder.Length] == '/' ? path[(folder.Length + 1)..] : null;
    }

    private static void CloseAll()
    {
        foreach (var bundle in overlays.Concat(stack).Select(entry => entry.bundle).Distinct().ToArray())
            Close(bundle, destroyLoaded: true);
    }
}
