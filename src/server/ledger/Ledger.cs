namespace Server;

/// <summary>Does to a role what the change records of one request say that the game has done to its mirror.</summary>
/// <remarks>
/// The game decides what is won and what things cost. The ledger sees to it that nothing is spent which isn't there, and that
/// both sides have started from the same values.
/// </remarks>
public sealed class Ledger
{
    // Parts and designs come first, as later records may name what these have added.
    private static readonly Action<Ledger>[] topics =
    [
        StockRecords.Enter, DesignRecords.Enter, AmountRecords.Enter, UnitRecords.Enter, DriverRecords.Enter, ProgressRecords.Enter,
        StateRecords.Enter, ClaimRecords.Enter, FleetRecords.Enter, CruiseRecords.Enter,
    ];

    private readonly Dictionary<(Json owner, string field), Figure> figures = [];
    private readonly Dictionary<(Json list, string key), EntryList> lists = [];

    private bool hasRecords;

    private Ledger(GameCall call) => this.call = call;

    public GameCall call { get; }

    /// <summary>A field of an object in the role's document, to note changes of it.</summary>
    public Figure this[Json owner, string field]
    {
        get
        {
            figures.TryAdd((owner, field), new Figure(owner, field));
            return figures[(owner, field)];
        }
    }

    /// <summary>A refusal may leave the role half changed: it must not be saved then.</summary>
    /// <returns>Whether there were any records.</returns>
    public static bool Apply(GameCall call)
    {
        var ledger = new Ledger(call);
        foreach (var enter in topics) enter(ledger);
        foreach (var figure in ledger.figures.Values) figure.Settle();
        return ledger.hasRecords;
    }

    /// <summary>The records under these names, in the order of the body; a field may hold one record or an array of them.</summary>
    public IEnumerable<Json> Records(params string[] names)
    {
        foreach (var (name, value) in call.body.fields.Zip(call.body.items))
        {
            if (!names.Contains(name)) continue;
            hasRecords = true;
            foreach (var record in value.kind == JsonKind.Array ? value.items : [value]) yield return record;
        }
    }

    /// <summary>Notes the levels that a record adds to a field, and the level from which the game has started.</summary>
    public void RaiseLevel(Json owner, string field, Json record) =>
        this[owner, field].Add(record.Amount("levelAdd"), record.Int("oldLevel"));

    /// <summary>An object of the role's document, made when it is first needed.</summary>
    public Json Group(string name) => call.role.data.Ensure(name, new Json());

    /// <summary>A list of the role's document, made when it is first needed.</summary>
    public EntryList List(string name, string key = "id") => Entries(call.role.data.Ensure(name, Json.Array()), key);

    /// <summary>A list that an entry of the role's document holds.</summary>
    public EntryList Entries(Json list, string key = "id")
    {
        if (!lists.TryGetValue((list, key), out var entries)) lists[(list, key)] = entries = new EntryList(list, key);
        return entries;
    }

    /// <summary>The entry of a list that a record names; one that the role doesn't have refuses the request.</summary>
    /// <param name="id">The field in which the record names it.</param>
    public Json Named(string list, Json record, string id = "id") => List(list).Entry(record.Int(id));
}
