namespace Game;

/// <summary>One draw by weight among entries that are put together for it.</summary>
public static class WeightedDraw
{
    /// <summary>
    /// The rules are those of <see cref="KestWeightEvent{T}"/>: none of no entries, and a weight below 0 takes what is left of 100.
    /// </summary>
    public static T? From<T>(IEnumerable<(T entry, float weight)> entries, bool debug = false)
    {
        var table = new KestWeightEvent<T> { debug = debug };
        foreach (var (entry, weight) in entries) table.AddEvent(entry, weight);
        return table.Get();
    }
}
