namespace Game;

/// <summary>Keeps copies of templates for the next use, by the template's name.</summary>
public class KestGameObjectPool : Component
{
    private static KestGameObjectPool? instance;

    private readonly Dictionary<string, Queue<SceneObject>> _recycle = [];
    private readonly HashSet<SceneObject> free = [];

    /// <summary>Whether freed objects go below the pool and far out of sight.</summary>
    [Authored] public bool moveWhenFree = true;

    static KestGameObjectPool() => Engine.OnReset(() => instance = null);

    /// <summary>Takes the pool of an object as the global one, or makes one, unless there is a live one.</summary>
    public static void Init(SceneObject? pool)
    {
        if (instance != null) return;
        instance = (pool.Living() ?? new SceneObject(nameof(KestGameObjectPool))).GetOrAdd<KestGameObjectPool>();
        instance.Clear();
    }

    /// <summary>A free copy of the template, active again, or a new one; null while there is no pool.</summary>
    public static SceneObject? Get(SceneObject protoType) => instance == null ? null : instance.Take(protoType);

    /// <summary>Switches an object off and keeps it for the next <see cref="Get"/>; what is free already stays as it is.</summary>
    public static void Free(SceneObject? go)
    {
        if (instance != null && go != null) instance.Keep(go);
    }

    protected override void OnCreate()
    {
        if (instance == null) instance = this;
    }

    private SceneObject Take(SceneObject template)
    {
        var queue = QueueOf(template.name);
        while (queue.TryDequeue(out var kept))
        {
            free.Remove(kept);
            // Its scene may have ended meanwhile.
            if (kept == null) continue;
            kept.SetActive(true);
            return kept;
        }
        return SceneObject.Instantiate(template);
    }

    private void Keep(SceneObject go)
    {
        if (!free.Add(go)) return;
        go.SetActive(false);
        if (moveWhenFree)
        {
            go.SetParent(sceneObject);
            go.position = KestMath.faraway2D;
        }
        QueueOf(go.name).Enqueue(go);
    }

    private Queue<SceneObject> QueueOf(string name) =>
        _recycle.TryGetValue(name, out var queue) ? queue : _recycle[name] = new Queue<SceneObject>();

    private void Clear()
    {
        _recycle.Clear();
        free.Clear();
    }
}
