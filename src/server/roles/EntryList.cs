namespace Server;

/// <summary>A list of a role's document whose entries are found by a key at once, however many there are.</summary>
public sealed class EntryList
{
    private readonly Json list;
    private readonly string key;
    private readonly Dictionary<(long, string?), Json> byKey = [];

    /// <param name="list">From now on only this object may add and remove entries.</param>
    /// <param name="key">The field of an entry with a number or text of its own.</param>
    public EntryList(Json list, string key = "id")
    {
        this.list = list;
        this.key = key;
        foreach (var entry in list.items) Note(entry);
    }

    public IReadOnlyList<Json> items => list.items;

    public Json? Find(Json value) => byKey.GetValueOrDefault((value.whole, value.text));

    /// <summary>The entry with this key; when there is none, the request is refused.</summary>
    public Json Entry(Json value) => Find(value) ?? throw new Refusal(RspCode.GameError_DataTargetNoFound);

    public void Add(Json entry)
    {
        list.Add(entry);
        Note(entry);
    }

    /// <summary>The entry with the same key as a blank one, which joins the list if there is none.</summary>
    public Json FindOrAdd(Json blank)
    {
        if (Find(blank[key]!) is { } entry) return entry;
        Add(blank);
        return blank;
    }

    /// <summary>Takes in something new; an id that is in use refuses the request.</summary>
    public void Admit(Json entry)
    {
        Refusal.Unless(entry.Int(key) > 0);
        Refusal.Unless(Find(entry.Int(key)) is null, RspCode.GameError_DataNeedUpdate);
        Add(entry);
    }

    /// <summary>Removes the entry with this key and returns it; null when there is none.</summary>
    public Json? TakeOut(Json value)
    {
        if (!byKey.Remove((value.whole, value.text), out var entry)) return null;
        list.RemoveItem(entry);
        return entry;
    }

    public void Remove(Json entry) => TakeOut(entry[key]!);

    // Of several with the same key the first one counts.
    private void Note(Json entry)
    {
        if (entry[key] is { } value) byKey.TryAdd((value.whole, value.text), entry);
    }
}
