/*
 * Keeps one queue for all its objects: Get takes from it through TryTake and calls New only when
 * that yields nothing.
 */
namespace Game;

/// <summary>A pool of objects of one kind.</summary>
public abstract class KestRecyclableObjectPool_MB<T> : RecyclingPool<T> where T : class
{
    private readonly Queue<T> _recycle = [];

    protected abstract T New();

    public void Init()
    {
        _recycle.Clear();
        ForgetFree();
    }

    public T Get() => TryTake(_recycle, out var obj) ? obj : New();

    private protected override Queue<T> QueueOf(T obj) => _recycle;
}
