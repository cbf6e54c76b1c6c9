using System.Diagnostics.CodeAnalysis;

namespace Game;

/// <summary>What all recyclable pools share: the oldest free object is used first.</summary>
public abstract class RecyclingPool<T> : Component where T : class
{
    private readonly HashSet<T> free = new(ReferenceEqualityComparer.Instance);

    /// <summary>Prepares an object that leaves the pool again.</summary>
    protected abstract void Reuse(T obj);

    /// <summary>Retires an object that is given back.</summary>
    protected abstract void Unuse(T obj);

    /// <summary>Where objects of this kind wait; null when the pool has no such kind.</summary>
    private protected abstract Queue<T>? QueueOf(T obj);

    /// <summary>Gives an object back; one that is free already stays as it is.</summary>
    public void Free(T obj)
    {
        if (free.Contains(obj)) return;
        Unuse(obj);
        if (QueueOf(obj) is not { } queue) return;
        queue.Enqueue(obj);
        free.Add(obj);
    }

    private protected bool TryTake(Queue<T>? queue, [NotNullWhen(true)] out T? obj)
    {
        obj = null;
        while (queue is not null && queue.TryDequeue(out obj))
        {
            free.Remove(obj);
            // It may have been destroyed while it waited.
            if (!Alive(obj)) continue;
            Reuse(obj);
            return true;
        }
        return false;
    }

    private protected void ForgetFree() => free.Clear();
}
