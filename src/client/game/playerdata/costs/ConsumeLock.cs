namespace Game;

/// <summary>The parts that one action has reserved, so that none is picked twice and none pays for itself.</summary>
public class ConsumeLock
{
    private HashSet<int> setParts = [];

    public bool ContainsPart(int id) => setParts.Contains(id);
    public void AddParts(int id) => setParts.Add(id);
    public void RemovePart(int id) => setParts.Remove(id);
    public void ClearParts() => setParts.Clear();
    public ConsumeLock Copy() => new() { setParts = [.. setParts] };
}
