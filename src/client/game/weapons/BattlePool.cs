namespace Game;

/// <summary>Keeps the free objects of a battle by name; those of an earlier battle are destroyed instead.</summary>
/// <param name="lostWarning">What the log says of one that was destroyed while it waited.</param>
internal sealed class BattlePool<T>(SceneObject node, string lostWarning) where T : class, IBattleObject
{
    private const int battles = 1000;

    private readonly Dictionary<string, Queue<T>> free = [];

    public int sceneCounter { get; private set; }

    public void BeginBattle() => sceneCounter = (sceneCounter + 1) % battles;

    /// <summary>The one that has been free for longest, still switched off; null when there is none.</summary>
    public T? Take(string name)
    {
        if (!free.TryGetValue(name, out var queue)) return null;
        while (queue.TryDequeue(out var found))
        {
            if (Alive(found)) return found;
            KestLog.Warning(lostWarning);
        }
        return null;
    }

    /// <summary>Takes back an object by its name.</summary>
    public void Put(T used)
    {
        var place = used.sceneObject;
        if (place.parent == node) return;
        if (used.sceneCounter != sceneCounter)
        {
            EngineObject.Destroy(place);
            return;
        }
        place.SetActive(false);
        place.SetParent(node, keepWorld: false);
        place.localPosition = Const.FAR_AWAY;
        if (!free.TryGetValue(place.name, out var queue)) free[place.name] = queue = new Queue<T>();
        queue.Enqueue(used);
    }

    /// <summary>Ends a battle: takes back what is still in use below a list and destroys what no longer belongs to it.</summary>
    /// <param name="objection">The warning about one that can't be taken back; null for all others.</param>
    public void Clear(SceneObject live, Func<T, string?> objection)
    {
        DropOld();
        for (var i = live.children.Count - 1; i >= 0; i--)
        {
            var child = live.children[i];
            if (child.Get<T>() is not { } used)
            {
                EngineObject.Destroy(child);
            }
            else if (objection(used) is { } warning)
            {
                KestLog.Warning(warning);
                EngineObject.Destroy(child);
            }
            else
            {
                used.Free();
            }
        }
    }

    private void DropOld()
    {
        foreach (var queue in free.Values)
        {
            for (var left = queue.Count; left > 0; left--)
            {
                var kept = queue.Dequeue();
                if (!Alive(kept)) continue;
                if (kept.sceneCounter == sceneCounter) queue.Enqueue(kept);
                else EngineObject.Destroy(kept.sceneObject);
            }
        }
    }
}
