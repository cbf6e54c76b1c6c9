namespace Game;

/// <summary>An object that tells which kind of its pool it is.</summary>
public interface IKestRecyclableObject_Id
{
    int GetTypeId();
}

/// <summary>A pool of several kinds, numbered from 0.</summary>
public abstract class KestRecyclableObjectPool_MB_MultiId<T> : RecyclingPool<T> where T : class, IKestRecyclableObject_Id
{
    private Queue<T>?[] _recycle = [];

    /// <summary>Makes an object of the kind whose number the text holds.</summary>
    protected abstract T New(string typeId);

    public virtual void Init(int typeCount)
    {
        _recycle = new Queue<T>?[typeCount];
        ForgetFree();
    }

    /// <summary>Null for a number that the pool doesn't have.</summary>
    public T? Get(int typeId)
    {
        if ((uint)typeId >= _recycle.Length) return null;
        return TryTake(_recycle[typeId], out var obj) ? obj : New(Numbers.Text(typeId));
    }

    private protected override Queue<T>? QueueOf(T obj) =>
        obj.GetTypeId() is var id && (uint)id < _recycle.Length ? _recycle[id] ??= [] : null;
}
