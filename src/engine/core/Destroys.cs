namespace Orrery;

/// <summary>Objects taken out of the game in this frame whose last hooks are still to run.</summary>
internal static class Destroys
{
    private static readonly List<EngineObject> waiting = [];

    static Destroys() => Engine.OnReset(waiting.Clear);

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
}
