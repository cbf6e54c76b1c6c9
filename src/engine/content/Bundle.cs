namespace Orrery;

/// <summary>The assets of one source, by path in any case, with or without extension.</summary>
public sealed class Bundle
{
    private readonly IContentSource source;
    private readonly List<ContentFile> all = [];
    private readonly Dictionary<string, List<ContentFile>> byPath = new(StringComparer.OrdinalIgnoreCase);

    /// <summary>Makes a bundle whose assets are named after their files, or after the files' whole paths.</summary>
    public Bundle(IContentSource source, bool longNames = false)
    {
        this.source = source;
        foreach (var path in source.files)
        {
            var bare = WithoutExtension(path);
            var file = new ContentFile(source, path, longNames ? bare : Path.GetFileName(bare));
            all.Add(file);
            Index(bare, file);
            if (bare.Length < path.Length) Index(path, file);
        }
    }

    /// <summary>Opens an archive whose assets are named after their whole paths; null when the file can't be opened.</summary>
    public static Bundle? OpenFile(string path)
    {
        try
        {
            return new Bundle(new ZipSource(path), longNames: true);
        }
        catch (Exception error) when (error is IOException or InvalidDataException or UnauthorizedAccessException)
        {
            return null;
        }
    }

    public static BundleOpening OpenFileAsync(string path) => new(path);

    /// <summary>The paths of all its files, in lower case and with extension.</summary>
    public IEnumerable<string> names => all.Select(file => file.path.ToLowerInvariant());

    public bool hasScenes => scenes.Any();

    internal IEnumerable<ContentFile> scenes => all.Where(file => file.kind is SceneKind);

    public T? Load<T>(string path) where T : EngineObject => (T?)Load(typeof(T), path);

    /// <summary>The asset of a class at a path, made once and then kept; null when there is none.</summary>
    public EngineObject? Load(Type type, string path)
    {
        foreach (var file in Find(path))
            foreach (var asset in AssetsOf(file, type)) return asset;
        return null;
    }

    /// <summary>All assets of a class at a path, such as the sprites of a sheet, in stored order.</summary>
    public List<EngineObject> LoadWithParts(Type type, string path) => [.. Find(path).SelectMany(file => AssetsOf(file, type))];

    /// <summary>All assets of a class in a folder and below it, in the order of their paths.</summary>
    public List<EngineObject> LoadAll(Type type, string folder = "") => [.. FilesIn(folder).SelectMany(file => AssetsOf(file, type))];

    /// <summary>Lets go of the source; what was loaded lives on unless it shall go too.</summary>
    public void Close(bool destroyLoaded = false)
    {
        foreach (var file in all) file.Forget(destroyLoaded);
        source.Dispose();
    }

    internal IEnumerable<ContentFile> FilesIn(string folder)
    {
        var start = folder.Length == 0 ? "" : folder + "/";
        return all.Where(file => file.path.StartsWith(start, StringComparison.OrdinalIgnoreCase));
    }

    internal List<ContentFile> Find(string path) => byPath.GetValueOrDefault(path) ?? [];

    internal static IEnumerable<EngineObject> AssetsOf(ContentFile file, Type type) =>
        file.kind.Gives(type) ? file.Make().Where(type.IsInstanceOfType) : [];

    private void Index(string path, ContentFile file)
    {
        if (byPath.TryGetValue(path, out var sharing)) sharing.Add(file);
        else byPath.Add(path, [file]);
    }

    /// <summary>Cuts the last extension only: "Main.64.lua" is the file of "Main.64".</summary>
    private static string WithoutExtension(string path) => path[..^Path.GetExtension(path).Length];
}
