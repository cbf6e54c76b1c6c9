namespace Game;

/// <summary>The parts that are chosen in a grid; the grid, its cells and its opener share it.</summary>
public class PartSelectList
{
    public readonly HashSet<DataPart> list = [];

    /// <summary>Below 1 there is no limit.</summary>
    public int maxCount;
    public Action? refreshViewList;

    /// <summary>Is told the part of a single choice.</summary>
    public Action<DataPart>? selectReturn;

    private readonly List<DataPart> result = [];

    public int CurCount() => list.Count;

    public void Clear() => list.Clear();

    public bool Contains(DataPart part) => list.Contains(part);

    public bool IsFull() => maxCount >= 1 && list.Count >= maxCount;

    public bool CanAdd(DataPart part) => !IsFull() && !Contains(part);

    /// <summary>The limit is the caller's to mind.</summary>
    public void Add(DataPart part)
    {
        list.Add(part);
        refreshViewList?.Invoke();
    }

    public void Remove(DataPart part)
    {
        list.Remove(part);
        refreshViewList?.Invoke();
    }

    /// <summary>The next call fills the same list anew.</summary>
    public List<DataPart> GetList()
    {
        result.Clear();
        result.AddRange(list);
        return result;
    }
}
