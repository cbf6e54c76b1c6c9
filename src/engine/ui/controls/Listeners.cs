namespace Orrery;

/// <summary>The actions that a control calls; they can be added, taken back and replaced as a whole.</summary>
public sealed class Listeners
{
    public int count => 0;
    public void Add(Action listener) { }
    public void Remove(Action listener) { }
    public void Clear() { }

    /// <summary>Takes all others away and adds this one.</summary>
    public void Set(Action listener) { }

    /// <summary>Calls all; an error in one is logged and stops no other.</summary>
    public void Call() { }
}
