namespace Orrery;

/// <summary>The loaded scenes; new objects without a parent belong to the active one.</summary>
public static class Scenes
{
    internal static readonly List<Scene> loaded = [];
    private static readonly List<Scene> leaving = [];
    private static readonly List<SceneLoad> coming = [];

    static Scenes() => Engine.OnReset(Reset);

    public static Scene persistent { get; private set; } = new("Persistent");
    public static Scene active { get; set; } = Begin();

    /// <summary>All loaded scenes, the one that survives loads first.</summary>
    public static IReadOnlyList<Scene> all => loaded;

    /// <summary>Loads a scene before the next frame; null when there is no such scene.</summary>
    public static SceneLoad? Load(string name, SceneMode mode = SceneMode.Single)
    {
        var load = LoadAsync(name, mode);
        load?.Finish();
        return load;
    }

    /// <summary>Prepares a scene while the game goes on.</summary>
    public static SceneLoad? LoadAsync(string name, SceneMode mode = SceneMode.Single)
    {
        if (Assets.FindScene(name) is not { } file)
        {
            EngineLog.Error($"There is no scene \"{name}\"");
            return null;
        }
        var load = new SceneLoad(file, mode == SceneMode.Additive);
        coming.Add(load);
        return load;
    }

    /// <summary>Prepares a scene while the game goes on, then puts it beside the others.</summary>
    public static SceneLoad? LoadAdditive(string name) => LoadAsync(name, SceneMode.Additive);

    /// <summary>Ends one scene before the next frame; throws when no scene of this name is loaded.</summary>
    public static SceneUnload Unload(string name) => Unload(Find(name) ?? throw new ArgumentException($"No scene \"{name}\" is loaded"));

    public static SceneUnload Unload(Scene scene)
    {
        if (!leaving.Contains(scene)) leaving.Add(scene);
        return new SceneUnload(scene);
    }

    /// <summary>The loaded scene of a name, the newest if there are several; those about to end don't count.</summary>
    public static Scene? Find(string name) => loaded.FindLast(scene => scene.name == name && !leaving.Contains(scene));

    internal static void ApplyLoads()
    {
        if (leaving.Count + coming.Count == 0) return;
        foreach (var scene in leaving.ToArray()) End(scene);
        foreach (var load in coming.ToArray())
        {
            if (!load.isReady) load.Step();
            else if (load is { allowActivation: true, isDone: false }) Begin(load);
            // What was asked for after a single load begins after it, or that load would end it.
            if (load is { allowActivation: true, isDone: false, additive: false }) return;
        }
    }

    private static void Begin(SceneLoad load)
    {
        var scene = new Scene(load.sceneName);
        if (!load.additive) EndAllBefore(load);
        coming.Remove(load);
        loaded.Add(scene);
        if (!load.additive) active = scene;
        load.Begin(scene);
    }

    /// <summary>A single load ends all that is there, and all that was on its way when it was asked for.</summary>
    private static void EndAllBefore(SceneLoad load)
    {
        foreach (var older in coming.TakeWhile(other => other != load).ToArray())
        {
            coming.Remove(older);
            older.Drop();
        }
        while (loaded.FindLast(scene => scene != persistent) is { } last) End(last);
    }

    private static void End(Scene scene)
    {
        scene.DestroyRoots();
        scene.isLoaded = false;
        loaded.Remove(scene);
        leaving.Remove(scene);
        if (active == scene) active = loaded[^1];
    }

    private static Scene Begin()
    {
        loaded.Clear();
        loaded.Add(persistent);
        var first = new Scene("");
        loaded.Add(first);
        return first;
    }

    private static void Reset()
    {
        leaving.Clear();
        coming.Clear();
        persistent = new Scene("Persistent");
        active = Begin();
    }

    internal static void DestroyAll()
    {
        for (var i = loaded.Count - 1; i >= 0; i--) loaded[i].DestroyRoots();
    }
}
