namespace Orrery;

/// <summary>Objects taken out of the game in this frame whose last hooks are still to run.</summary>
internal static class Destroys
{
    private static readonly List<EngineObject> waiting = [];

    /// <summary>Whole trees that were destroyed since a scene last ended. Until one does, whoever holds them may still look at them.</summary>
    private static readonly List<WeakReference<SceneObject>> roots = [];

    static Destroys()
    {
        Engine.OnReset(waiting.Clear);
        Engine.OnReset(roots.Clear);
    }

    internal static void Add(EngineObject target) => waiting.Add(target);

    internal static void Finish(EngineObject target)
    {
        waiting.Remove(target);
        target.EndDestroy();
    }

    internal static void RunAll()
    {
        // The last hooks may destroy more; those go in the same sweep.
        for (var i = 0; i < waiting.Count; i++) waiting[i].EndDestroy();
        waiting.Clear();
    }

    internal static void AddRoot(SceneObject root) => roots.Add(new WeakReference<SceneObject>(root));

    internal static void DissolveRoots()
    {
        foreach (var held in roots)
            if (held.TryGetTarget(out var root)) root.Dissolve();
        roots.Clear();
    }
}
