namespace Orrery;

/// <summary>The assets of one source, by path in any case, with or without extension.</summary>
public sealed class Bundle
{
    private readonly IContentSource source;
    private readonly List<ContentFile> all = [];
    private readonly Dictionary<string, List<ContentFile>> byPath = new(StringComparer.OrdinalIgnoreCase);
    private readonly Dictionary<EngineObject, ContentFile> origins = [];

    /// <summary>Its assets are named after their files, or after the files' whole paths.</summary>
    public Bundle(IContentSource source, bool longNames = false)
    {
        this.source = source;
        foreach (var path in source.files)
        {
            var bare = WithoutExtension(path).ToString();
            var file = new ContentFile(source, path, longNames ? bare : Path.GetFileName(bare));
            all.Add(file);
            if (byPath.TryGetValue(bare, out var sharing)) sharing.Add(file);
            else byPath.Add(bare, [file]);
        }
    }

    /// <summary>The paths of all its files, in lower case and with extension.</summary>
    public IEnumerable<string> names => all.Select(file => file.path.ToLowerInvariant());

    public bool hasScenes => all.Exists(file => file.kind is SceneKind);

    public T? Load<T>(string path) where T : EngineObject => (T?)Load(typeof(T), path);

    /// <summary>The asset of a class at a path, made once and then kept; null when there is none.</summary>
    public EngineObject? Load(Type type, string path)
    {
        foreach (var file in Find(path))
            foreach (var asset in Make(file, type))
                if (type.IsInstanceOfType(asset)) return asset;
        return null;
    }

    /// <summary>All assets of a class at a path, such as the sprites of a sheet, in stored order.</summary>
    public List<EngineObject> LoadWithParts(Type type, string path) => [.. Find(path).SelectMany(file => Make(file, type)).Where(type.IsInstanceOfType)];

    /// <summary>All assets of a class in a folder and below it, in the order of their paths.</summary>
    public List<EngineObject> LoadAll(Type type, string folder = "") => [.. LoadFiles(type, folder).SelectMany(entry => entry.assets)];

    /// <summary>The same file by file, with the files' paths below the folder.</summary>
    internal IEnumerable<(string path, IEnumerable<EngineObject> assets)> LoadFiles(Type type, string folder) =>
        from file in FilesIn(folder)
        where file.kind.Gives(type)
        select (WithoutExtension(file.path[folder.Length..]).ToString(), Make(file, type).Where(type.IsInstanceOfType));

    /// <summary>Destroys an asset with all that came from the same file; false when it isn't from here.</summary>
    public bool Unload(EngineObject asset)
    {
        if (!origins.TryGetValue(asset, out var file)) return false;
        foreach (var each in file.Make()) origins.Remove(each);
        file.Forget(destroy: true);
        return true;
    }

    /// <summary>Lets go of the source; what was loaded lives on unless it shall go too.</summary>
    public void Close(bool destroyLoaded)
    {
        foreach (var file in all) file.Forget(destroyLoaded);
        origins.Clear();
        source.Dispose();
    }

    private IEnumerable<ContentFile> FilesIn(string folder) => folder.Length == 0
        ? all
        : all.Where(file => file.path.Length > folder.Length && file.path[folder.Length] == '/' && file.path.StartsWith(folder, StringComparison.OrdinalIgnoreCase));

    /// <summary>The files at a path; "Main.64" is first looked for as a whole name.</summary>
    internal List<ContentFile> Find(ReadOnlySpan<char> path)
    {
        var lookup = byPath.GetAlternateLookup<ReadOnlySpan<char>>();
        if (lookup.TryGetValue(path, out var files)) return files;
        var bare = WithoutExtension(path);
        return bare.Length < path.Length && lookup.TryGetValue(bare, out files) ? files : [];
    }

    internal ContentFile? FindScene(string name) =>
        all.Find(file => file.kind is SceneKind && Path.GetFileNameWithoutExtension(file.path).Equals(name, StringComparison.OrdinalIgnoreCase));

    private IReadOnlyList<EngineObject> Make(ContentFile file, Type wanted)
    {
        if (!file.kind.Gives(wanted)) return [];
        if (file.isMade) return file.Make();
        var made = file.Make();
        foreach (var asset in made) origins[asset] = file;
        return made;
    }

    private static ReadOnlySpan<char> WithoutExtension(ReadOnlySpan<char> path)
    {
        var dot = path.LastIndexOf('.');
        return dot > path.LastIndexOf('/') + 1 ? path[..dot] : path;
    }
}
