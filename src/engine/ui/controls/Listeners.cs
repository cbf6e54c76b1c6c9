namespace Orrery;

/// <summary>The actions that a control calls; they can be added, taken back and replaced as a whole.</summary>
public abstract class ListenerList<T> where T : Delegate
{
    private T? all;

    public bool isEmpty => all is null;

    public void Add(T listener) => all = (T)Delegate.Combine(all, listener);
    public void Remove(T listener) => all = (T?)Delegate.Remove(all, listener);
    public void Clear() => all = null;

    /// <summary>Takes all others away and adds this one.</summary>
    public void Set(T listener) => all = listener;

    /// <summary>Calls those that are there at the beginning; an error in one is logged and stops no other.</summary>
    private protected void CallEach<TValue>(Action<T, TValue> call, TValue value)
    {
        foreach (var listener in Delegate.EnumerateInvocationList(all))
        {
            try
            {
                call(listener, value);
            }
            catch (Exception error)
            {
                EngineLog.Exception(error, listener.Target as EngineObject);
            }
        }
    }
}

/// <summary>Listeners of something that just happens, such as a click.</summary>
public sealed class Listeners : ListenerList<Action>
{
    public void Call() => CallEach(static (listener, _) => listener(), 0);
}

/// <summary>Listeners that get the new value.</summary>
public sealed class Listeners<T> : ListenerList<Action<T>>
{
    public void Call(T value) => CallEach(static (listener, value) => listener(value), value);
}
