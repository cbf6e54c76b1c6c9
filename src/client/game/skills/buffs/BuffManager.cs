/*
 * Makes buffs and keeps freed ones in queues by buffKey. A Get call takes the queue that PoolOf
 * finds or adds for the key, and builds a buff through Create only when nothing there can be
 * reused. Free files a buff under its own buffKey, so that key has to stay the same while the buff
 * is in use. Failed creation is logged and answered with a BuffNone or null.
 */
namespace Game;

/// <summary>Makes buffs by the names of their types and keeps the freed ones for reuse, by key.</summary>
public static class BuffManager
{
    private static readonly Dictionary<string, Queue<Buff>> _recycle = [];
    private static readonly Dictionary<string, string> classNames = [];

    /// <summary>
    /// Init has an empty body, but calling it forces this static constructor to run and so
    /// registers the reset handler.
    /// </summary>
    static BuffManager() => Engine.OnReset(_recycle.Clear);

    public static void Init() { }

    public static void Clear()
    {
        // Pooled buffs are deleted before the dictionary is emptied, since it is the way to reach
        // them here.
        foreach (var buff in _recycle.Values.SelectMany(pool => pool)) buff.Delete();
        _recycle.Clear();
    }

    private static Queue<Buff> PoolOf(string buffKey)
    {
        if (!_recycle.TryGetValue(buffKey, out var pool)) _recycle.Add(buffKey, pool = []);
        return pool;
    }

    /// <summary>
    /// The null-forgiving mark holds because passing true makes Create return a BuffNone instead of
    /// null.
    /// </summary>
    public static Buff Get(string buffTypeName, string buffName, string buffKey, BuffGetMode buffGetMode) =>
        PoolOf(buffKey).TryDequeue(out var buff) ? buff.Reused() : Create(buffTypeName, buffName, buffKey, buffGetMode, true)!;

    public static Buff Get<T>(string buffTypeName, string buffName, string buffKey, BuffGetMode buffGetMode) where T : Buff, new()
    {
        var pool = PoolOf(buffKey);
        // Peeking first leaves a buff of another type in its queue; only a match is taken out.
        if (!pool.TryPeek(out var buff)) return Create<T>(buffTypeName, buffName, buffKey, buffGetMode);
        if (buff is T) return pool.Dequeue().Reused();
        KestLog.Warning("Get Buff fail: wrong type, different types of buff, using the same string as the buff name : " + buffTypeName);
        return new BuffNone(buffName);
    }

    public static void Free(Buff buff)
    {
        buff.freeTime = Time.unscaledNow;
        PoolOf(buff.buffKey).Enqueue(buff);
    }

    public static Buff? Create(string buffTypeName, string buffName, string buffKey, BuffGetMode buffGetMode, bool getEmptyIfCreateFail)
    {
        var script = ScriptClass.Named(buffTypeName);
        try
        {
            // Without a script the type name gets a prefix, so "Thorns" is looked up as
            // "BuffThorns".
            var buff = script is null ? ClassRegistry<Buff>.Create(ClassOf(buffTypeName)) : new BuffLua("Buff" + script);
            buff.New(buffTypeName, buffName, buffKey, buffGetMode);
            return buff;
        }
        catch (Exception error)
        {
            // An exception from New lands here too, so a half-prepared buff is not handed out.
            KestLog.Warning($"Create Buff{(script is null ? "" : "(lua)")} fail : {buffTypeName}:{error.Message}", error.StackTrace);
            return getEmptyIfCreateFail ? new BuffNone(buffTypeName) { buffKey = buffKey } : null;
        }
    }

    /// <summary>Put together once, as a buff that has run out is made anew each time.</summary>
    private static string ClassOf(string buffTypeName) =>
        classNames.TryGetValue(buffTypeName, out var known) ? known : classNames[buffTypeName] = "Buff" + buffTypeName;

    public static T Create<T>(string buffTypeName, string buffName, string buffKey, BuffGetMode buffGetMode) where T : Buff, new()
    {
        var buff = new T();
        buff.New(buffTypeName, buffName, buffKey, buffGetMode);
        return buff;
    }
}
