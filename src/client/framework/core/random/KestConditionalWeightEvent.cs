/*
 * Entries gather in insertion order, and a draw turns a random number below the total weight into
 * an index by walking the running sum in WeightedEntries.At. The plain draw relies on the total
 * kept in w, so the list and w must change together. The conditional draw instead filters into the
 * reused list tmp and sums only what passed.
 */
namespace Game;

/// <summary>A table that is drawn from by weight, among all entries or among those whose condition passes a check.</summary>
public class KestConditionalWeightEvent<T, C>
{
    private readonly List<EventInfo> events = [];
    private readonly List<EventInfo> tmp = [];
    private float w;

    public readonly record struct EventInfo(T eventId, float weight, C conditionRequire) : IWeighted
    {
        public override string ToString() => $"id={eventId},weight={Numbers.Text(weight)},condition={conditionRequire}";
    }

    public int Count => events.Count;

    public static KestConditionalWeightEvent<T, C> New() => new();

    public KestConditionalWeightEvent<T, C> AddEvent(T eventId, C conditionRequire, float weight)
    {
        w += weight;
        events.Add(new(eventId, weight, conditionRequire));
        return this;
    }

    /// <summary>Draws among all entries.</summary>
    public T? Get()
    {
        var draw = KestRandom.Range(0, w);
        var at = WeightedEntries.At(events, draw);
        // With weights 1 and 3, a draw of 0.5 gives index 0 and 1 gives index 1. A draw equal to
        // w, or an empty table, gives -1.
        if (at >= 0) return events[at].eventId;
        KestLog.Warning($"KestConditionalWeightEvent: no default, and pick none: random={Numbers.Text(draw)}debug={Debug()}");
        return default;
    }

    /// <summary>Draws among the entries whose condition passes.</summary>
    public T? Get(Func<C, bool> conditionCheck)
    {
        // The list is shared between calls, so conditionCheck must not itself make a conditional
        // draw on this table.
        tmp.Clear();
        var sum = 0f;
        foreach (var entry in events)
        {
            if (!conditionCheck(entry.conditionRequire)) continue;
            tmp.Add(entry);
            sum += entry.weight;
        }
        // The index belongs to tmp, not events; when nothing passed it is -1 and the result is the
        // default, without a warning.
        var at = WeightedEntries.At(tmp, KestRandom.Range(0, sum));
        return at < 0 ? default : tmp[at].eventId;
    }

    public void Clear()
    {
        events.Clear();
        w = 0;
    }

    /// <summary>Lists the table.</summary>
    public string Debug() => WeightedEntries.Describe(events, w);
}
