namespace Orrery;

/// <summary>A list to work with for a moment, given back at the end of its using block.</summary>
public readonly struct Scratch<T> : IDisposable
{
    private static readonly Stack<List<T>> free = [];

    public readonly List<T> list;

    private Scratch(List<T> list) => this.list = list;

    public static Scratch<T> Rent() => new(free.TryPop(out var list) ? list : []);

    public void Dispose()
    {
        list.Clear();
        free.Push(list);
    }
}
