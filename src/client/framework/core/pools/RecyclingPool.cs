namespace Game;

/// <summary>What all recyclable pools share: the oldest free object is used first.</summary>
public abstract class RecyclingPool<T> : Component
{
    /// <summary>Prepares an object that leaves the pool again.</summary>
    protected abstract void Reuse(T obj);

    /// <summary>Retires an object that is given back.</summary>
    protected abstract void Unuse(T obj);

    protected bool TryTake(Queue<T>? queue, out T obj)
    {
        obj = default!;
        if (queue is null || !queue.TryDequeue(out obj!)) return false;
        Reuse(obj);
        return true;
    }
}
