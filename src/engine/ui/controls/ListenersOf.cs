namespace Orrery;

/// <summary>The actions that a control calls with its new value.</summary>
public sealed class Listeners<T>
{
    public int count => 0;
    public void Add(Action<T> listener) { }
    public void Remove(Action<T> listener) { }
    public void Clear() { }

    /// <summary>Takes all others away and adds this one.</summary>
    public void Set(Action<T> listener) { }

    /// <summary>Calls all; an error in one is logged and stops no other.</summary>
    public void Call(T value) { }
}
