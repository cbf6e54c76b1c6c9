namespace Game;

/// <summary>A table that is drawn from by weight; one entry of negative weight takes what the others leave of the scale.</summary>
public class KestWeightEvent<T>
{
    private const string module = "KestWeightEvent";

    protected readonly List<EventInfo> events = [];
    protected float w;

    public readonly record struct EventInfo(T eventId, float weight) : IWeighted
    {
        public override string ToString() => $"id={eventId},weight={Numbers.Text(weight)}";
    }

    /// <summary>The scale of the draw when there is a default: the weights are percents.</summary>
    public float maxProb { get; set; } = 100;

    /// <summary>Logs every add and every draw.</summary>
    public bool debug { get; set; }

    public int Count => events.Count;
    public float totalWeight => w;
    public bool hasDefault => events.Count > 0 && events[^1].weight < 0;

    public static KestWeightEvent<T> New() => new();

    /// <summary>Adds an entry; the lighter ones stand first, the default last.</summary>
    public KestWeightEvent<T> AddEvent(T eventId, float weight)
    {
        if (weight < 0) return AddDefault(eventId, weight);
        w += weight;
        var at = events.FindIndex(e => e.weight < 0 || e.weight > weight);
        events.Insert(at < 0 ? events.Count : at, new(eventId, weight));
        if (debug) Note($"Add ({eventId}) weight = {Numbers.Text(weight)},total_weight={Numbers.Text(w)}");
        return this;
    }

    private KestWeightEvent<T> AddDefault(T eventId, float weight)
    {
        var isFirst = !hasDefault;
        var isSmaller = !isFirst && weight < events[^1].weight;
        if (isSmaller) events.RemoveAt(events.Count - 1);
        if (isFirst || isSmaller) events.Add(new(eventId, weight));
        if (!debug) return this;
        var what = (isFirst, isSmaller) switch
        {
            (true, _) => "first default",
            (_, true) => "replace default becase smaller than current",
            _ => "a default weight(smaller) exists , skip this",
        };
        Note($"Add ({eventId}) {what}, weight={Numbers.Text(weight)}");
        return this;
    }

    /// <summary>Adds weight to the entry of this id, or appends it.</summary>
    public KestWeightEvent<T> AddEventMerge(T eventId, float weight) =>
        AddEventMerge(eventId, weight, id => EqualityComparer<T>.Default.Equals(id, eventId));

    /// <summary>Adds the weight to the first entry whose id matches; that entry takes over the new id.</summary>
    public KestWeightEvent<T> AddEventMerge(T eventId, float weight, Predicate<T> matchFunc)
    {
        if (weight < 0) return this;
        w += weight;
        var at = events.FindIndex(e => matchFunc(e.eventId));
        var old = at < 0 ? 0 : events[at].weight;
        if (at < 0) events.Add(new(eventId, weight));
        else events[at] = new(eventId, old + weight);
        if (!debug) return this;
        var (what, before) = at < 0 ? ("no exist, add new", "") : ("merge into current", $",old={Numbers.Text(old)}");
        Note($"AddEventMerge ({eventId}) {what}, weight = {Numbers.Text(weight)}{before},total_weight={Numbers.Text(w)}");
        return this;
    }

    /// <summary>Draws an id; an empty table gives none.</summary>
    public T? Get()
    {
        if (events.Count < 2)
        {
            if (debug) Note(events.Count == 0 ? "Get: empty, return default(T)" : "Get:only one");
            return events.Count == 0 ? default : events[0].eventId;
        }
        return hasDefault ? GetOrDefault() : GetByWeight();
    }

    private T GetOrDefault()
    {
        if (w > maxProb) KestLog.Warning("KestWeightEvent: total weight is greater than maxProb");
        var range = Math.Max(w, maxProb);
        if (debug) Note($"Get: has default: range = {Numbers.Text(range)}");
        var at = WeightedEntries.At(events, KestRandom.Range(0, range));
        return events[at < 0 ? events.Count - 1 : at].eventId;
    }

    private T? GetByWeight()
    {
        if (debug) Note($"Get: range = {Numbers.Text(w)}");
        var draw = KestRandom.Range(0, w);
        var at = WeightedEntries.At(events, draw);
        if (at >= 0) return events[at].eventId;
        KestLog.Warning($"KestWeightEvent: no default, and pick none: random={Numbers.Text(draw)}debug={Debug()}");
        return default;
    }

    /// <summary>The first id that matches, the lightest first; none without a match.</summary>
    public T? Find_(Predicate<T> matchFunc)
    {
        var at = events.FindIndex(e => matchFunc(e.eventId));
        return at < 0 ? default : events[at].eventId;
    }

    public void Clear()
    {
        events.Clear();
        w = 0;
    }

    /// <summary>Lists the table.</summary>
    public string Debug() => WeightedEntries.Describe(events, w);

    private static void Note(string text) => KestLog.MDebug2(module, text);
}
