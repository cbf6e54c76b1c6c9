namespace Game;

/// <summary>One draw by weight among entries that are put together for it.</summary>
public static class WeightedDraw
{
    /// <summary>Gives the default when there are no entries. An entry with a weight below 0 takes what the others leave of 100.</summary>
    public static T? From<T>(IEnumerable<(T entry, float weight)> entries, bool debug = false)
    {
        var table = new KestWeightEvent<T> { debug = debug };
        foreach (var (entry, weight) in entries) table.AddEvent(entry, weight);
        return table.Get();
    }
}
