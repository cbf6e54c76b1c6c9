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

    internal static void ApplyLoads() { }
}
