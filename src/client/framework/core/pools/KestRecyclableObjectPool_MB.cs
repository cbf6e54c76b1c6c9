namespace Game;

/// <summary>A pool of objects of one kind.</summary>
public abstract class KestRecyclableObjectPool_MB<T> : RecyclingPool<T>
{
    private readonly Queue<T> _recycle = [];

    protected abstract T New();

    public void Init() => _recycle.Clear();

    public T Get() => TryTake(_recycle, out var obj) ? obj : New();

    public void Free(T obj)
    {
        Unuse(obj);
        _recycle.Enqueue(obj);
    }
}
