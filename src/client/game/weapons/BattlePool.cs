namespace Game;

/// <summary>Keeps the free objects of a battle by name; those of an earlier battle are destroyed instead.</summary>
internal sealed class BattlePool<T>(SceneObject node) where T : class, IBattleObject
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
            KestLog.Warning($"{node.path}: {name} was destroyed in the pool");
        }
        return null;
    }

    /// <summary>Takes back an object by its name.</summary>
    public void Put(T used)
    {
        var place = used.sceneObject;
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
    public void Clear(SceneObject live)
    {
        DropOld();
        for (var i = live.children.Count - 1; i >= 0; i--)
        {
            var child = live.children[i];
            if (child.Get<T>() is { isFree: false } used) used.Free();
            else EngineObject.Destroy(child);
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
