namespace Game;

/// <summary>The player's standings of one kind. The server lists all that there are; others can't be gained.</summary>
/// <param name="kind">What the names of its change records begin with.</param>
public abstract class DataStandingList<T>(string target, string kind) : DataMirror(target) where T : DataStanding
{
    private readonly Dictionary<int, T> _dictInt = [];
    private readonly Dictionary<string, T> _dictString = [];

    public Dictionary<int, T>.ValueCollection all => _dictInt.Values;

    public int this[string name] => AmountOf(Get(name), name);
    public int this[int id] => AmountOf(Get(id), $"{id}");

    public T? Get(string name) => _dictString.GetValueOrDefault(name);
    public T? Get(int id) => _dictInt.GetValueOrDefault(id);

    private static int AmountOf(T? standing, string name)
    {
        if (standing is null) KestLog.Warning($"{typeof(T).Name}.Get : {name} not found");
        return standing?.amount ?? 0;
    }

    /// <summary>Whether the player has that much, and any at all; he keeps it.</summary>
    public bool AS_Cost(StandingValue needed, Json body)
    {
        if (needed.name == "") return true;
        if (Get(needed.name) is not { } standing || standing.amount < Math.Max(needed.amount, 1)) return false;
        body.Record($"{kind}Costs", ToRecord(standing, needed));
        return true;
    }

    public bool AS_Add(StandingValue add, Json body)
    {
        if (add.amount < 1 || add.name == "") return true;
        if (Get(add.name) is not { } standing) return false;
        var record = body.RecordAmount($"{kind}Adds", ToRecord(standing, add));
        standing.amount += add.amount;
        OnAdded(standing, record, isFirstAdd: record.Int("amount") == add.amount);
        return true;
    }

    public void ASRollback_Add(StandingValue add)
    {
        if (add.amount > 0 && Get(add.name) is { } standing && standing.amount >= add.amount) standing.amount -= add.amount;
    }

    private static Json ToRecord(T standing, StandingValue change) =>
        new() { { "id", standing.id }, { "name", standing.name }, { "old", standing.amount }, { "amount", change.amount } };

    /// <param name="isFirstAdd">The request had no add of this standing before.</param>
    protected virtual void OnAdded(T standing, Json record, bool isFirstAdd) { }

    /// <summary>Null for one that the tables don't know.</summary>
    protected abstract T? Make(int id, Json record);

    protected override bool isCounted => false;

    protected override void Read(Json data)
    {
        _dictInt.Clear();
        _dictString.Clear();
        data.Each(record =>
        {
            if (Make(record.Int("id"), record) is not { } standing) return;
            _dictInt.Add(standing.id, standing);
            _dictString.Add(standing.name, standing);
        });
    }
}
