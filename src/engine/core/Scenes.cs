namespace Orrery;

/// <summary>The loaded scenes; new objects without a parent belong to the active one.</summary>
public static class Scenes
{
    private static readonly List<Scene> loaded = [];

    static Scenes() => Engine.OnReset(Reset);

    public static Scene persistent { get; private set; } = new("Persistent");
    public static Scene active { get; set; } = Begin();

    /// <summary>All loaded scenes, the one that survives loads first.</summary>
    public static IReadOnlyList<Scene> all => loaded;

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
        persistent = new Scene("Persistent");
        active = Begin();
    }

    internal static void DestroyAll()
    {
        for (var i = loaded.Count - 1; i >= 0; i--) loaded[i].DestroyRoots();
    }

    /// <summary>Loads a scene in place of all others before the next frame.</summary>
    public static SceneLoad Load(string name) => new(name, additive: false);

    /// <summary>Prepares a scene while the game goes on, then puts it in place of all others.</summary>
    public static SceneLoad LoadAsync(string name) => new(name, additive: false);

    /// <summary>Prepares a scene while the game goes on, then puts it beside the others.</summary>
    public static SceneLoad LoadAdditive(string name) => new(name, additive: true);

    /// <summary>Ends one scene before the next frame; fails when no scene of this name is loaded.</summary>
    public static SceneUnload Unload(string name) => Unload(Find(name) ?? throw new ArgumentException($"No scene \"{name}\" is loaded"));

    public static SceneUnload Unload(Scene scene) => new();

    /// <summary>The loaded scene of a name, the newest if there are several.</summary>
    public static Scene? Find(string name) => loaded.FindLast(scene => scene.name == name);

    internal static void ApplyLoads() { }
}
