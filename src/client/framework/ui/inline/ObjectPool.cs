namespace Game;

/// <summary>Keeps plain objects for their next use.</summary>
public sealed class ObjectPool<T>(Action<T>? actionOnGet = null, Action<T>? actionOnRelease = null) where T : class, new()
{
    private readonly Stack<T> _stack = [];

    /// <summary>How many it has ever made.</summary>
    public int CountAll { get; private set; }

    public int CountActive => CountAll - CountInactive;
    public int CountInactive => _stack.Count;

    public T Get()
    {
        if (!_stack.TryPop(out var element))
        {
            element = new T();
            CountAll++;
        }
        actionOnGet?.Invoke(element);
        return element;
    }

    public void Release(T element)
    {
        if (_stack.TryPeek(out var last) && ReferenceEquals(last, element))
        {
            EngineLog.Error("Internal error. Trying to destroy object that is already released to pool.");
            return;
        }
        actionOnRelease?.Invoke(element);
        _stack.Push(element);
    }
}

/// <summary>The one pool of a class.</summary>
public static class Pool<T> where T : class, new()
{
    private static readonly ObjectPool<T> pool = new();

    public static T Get() => pool.Get();
    public static void Release(T element) => pool.Release(element);
}

/// <summary>The one pool for lists of a class; they come out empty.</summary>
public static class ListPool<T>
{
    private static readonly ObjectPool<List<T>> pool = new(actionOnRelease: list => list.Clear());

    public static List<T> Get() => pool.Get();
    public static void Release(List<T> list) => pool.Release(list);
}
