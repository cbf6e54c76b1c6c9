namespace Game;

/// <summary>An object that tells under which name its pool keeps it.</summary>
public interface IKestRecyclableObject_Named<K>
{
    K GetName();
}

/// <summary>A pool of several kinds with names of any type.</summary>
public abstract class KestRecyclableObjectPool_MultiName<T, K> : RecyclingPool<T>
    where T : class, IKestRecyclableObject_Named<K> where K : notnull
{
    private readonly Dictionary<K, Queue<T>> _recycle = [];

    protected abstract T New(K name);

    public void Init()
    {
        _recycle.Clear();
        ForgetFree();
    }

    public T Get(K name) => TryTake(_recycle.GetValueOrDefault(name), out var obj) ? obj : New(name);

    private protected override Queue<T> QueueOf(T obj) =>
        _recycle.TryGetValue(obj.GetName(), out var queue) ? queue : _recycle[obj.GetName()] = [];
}

/// <summary>The pool of named components under the second name by which callers know it.</summary>
public abstract class KestRecyclableObjectPool_MB_MultiName<T, K> : KestRecyclableObjectPool_MultiName<T, K>
    where T : class, IKestRecyclableObject_Named<K> where K : notnull;
