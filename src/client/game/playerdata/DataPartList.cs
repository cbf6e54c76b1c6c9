namespace Game;

/// <summary>The parts of a player.</summary>
public partial class DataPartList
{
    private readonly Dictionary<int, DataPart> parts = [];

    public DataPart? Get(int id) => parts.GetValueOrDefault(id);

    /// <summary>Gives a new part its number.</summary>
    public void AddInList(DataPart part)
    {
        for (part.id = parts.Count + 1; parts.ContainsKey(part.id);) part.id++;
        part.CalcMemoryData();
        parts.Add(part.id, part);
    }

    public void Clear() => parts.Clear();
}
