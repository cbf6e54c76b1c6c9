using System.Diagnostics.CodeAnalysis;

namespace Orrery;

/// <summary>Base of all that the engine can destroy: from then on every reference kept to it equals null.</summary>
public abstract class EngineObject
{
    private static int lastId;

    internal bool isDestroyed;

    public virtual string name { get; set; } = "";

    /// <summary>A number that no other object of this process has.</summary>
    public int id { get; } = Interlocked.Increment(ref lastId);

    /// <summary>Takes it out of the game now; its last hooks run at the end of the frame.</summary>
    public static void Destroy(EngineObject? target)
    {
        if (target != null) target.BeginDestroy();
    }

    /// <summary>Takes it out of the game and runs its last hooks before returning.</summary>
    public static void DestroyNow(EngineObject? target)
    {
        if (target == null) return;
        target.BeginDestroy();
        Destroys.Finish(target);
    }

    /// <summary>Marks the object as gone; whoever has hooks to run later puts itself on the list of this frame.</summary>
    internal virtual void BeginDestroy() => isDestroyed = true;

    /// <summary>Runs what the object has to do at its very end.</summary>
    internal virtual void EndDestroy() { }

    public static bool operator ==(EngineObject? a, EngineObject? b)
    {
        var x = a is null || a.isDestroyed ? null : a;
        var y = b is null || b.isDestroyed ? null : b;
        return ReferenceEquals(x, y);
    }

    public static bool operator !=(EngineObject? a, EngineObject? b) => !(a == b);
    public static bool operator true([NotNullWhen(true)] EngineObject? x) => x is { isDestroyed: false };
    public static bool operator false([NotNullWhen(false)] EngineObject? x) => x is null || x.isDestroyed;
    public static bool operator !([NotNullWhen(false)] EngineObject? x) => x is null || x.isDestroyed;

    public override bool Equals(object? obj) => ReferenceEquals(this, obj);
    public override int GetHashCode() => id;
    public override string ToString() => $"{name} ({GetType().Name})";
}
