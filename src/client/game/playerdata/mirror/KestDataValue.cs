namespace Game;

/// <summary>A value that remembers what the server last heard of it.</summary>
public class KestDataValue<T>(T value = default!)
{
    public T value { get; set; } = value;
    public T old { get; private set; } = value;

    public bool isChange => !EqualityComparer<T>.Default.Equals(old, value);

    /// <summary>Sets a value that the server knows.</summary>
    public T init { set => this.value = old = value; }

    public void Save() => old = value;

    public static implicit operator T(KestDataValue<T> of) => of.value;
    public override bool Equals(object? obj) => Equals(value, obj);
    public override int GetHashCode() => value?.GetHashCode() ?? 0;
    public override string ToString() => value?.ToString() ?? "";
}
