namespace Game;

/// <summary>The player's items by name. The server lists all that there are, also those of which he has none.</summary>
public class DataPlayerItemList() : DataMirror(dataTarget)
{
    public const string dataTarget = "playerItems";

    private readonly Dictionary<string, DataPlayerItem> _dict = [];

    public int this[string name] => Get(name)?.amount ?? 0;

    /// <summary>One that isn't listed is a client error.</summary>
    public DataPlayerItem? Get(string name)
    {
        if (_dict.TryGetValue(name, out var item)) return item;
        ReportUnlisted(nameof(DataPlayerItem), name);
        return null;
    }

    /// <summary>Whether there are more than so many.</summary>
    public bool CheckBalance(string name, int n) => n < this[name];

    /// <summary>False when the player hasn't that many.</summary>
    public bool AS_Cost(PlayerItemChange cost, Json body)
    {
        if (cost.isNone) return true;
        if (Get(cost.name) is not { } item || item.amount < cost.amount) return false;
        KestLuaClient.Announce("QuestSystem.OnPlayerItemUse", cost.name, cost.amount);
        body.Record("playerItemCosts", ToRecord(item, cost));
        item.amount -= cost.amount;
        return true;
    }

    public bool AS_Add(PlayerItemChange add, Json body)
    {
        if (add.isNone) return true;
        if (Get(add.name) is not { } item) return false;
        body.RecordAmount("playerItemAdds", ToRecord(item, add));
        item.amount += add.amount;
        KestLuaClient.Announce("QuestSystem.OnPlayerItemGet", add.name, add.amount);
        return true;
    }

    private static Json ToRecord(DataPlayerItem item, PlayerItemChange change) =>
        new() { { "id", item.id }, { "old", item.amount }, { "amount", change.amount } };

    protected override void Read(Json data)
    {
        _dict.Clear();
        data.Each(record =>
        {
            var (id, amount) = (record.Int("id"), record.Int(CountedField.amount));
            if (InfoPlayerItem.Get(id) is { } kind) _dict.Add(kind.name, new DataPlayerItem { id = id, sort = kind.sort, amount = amount });
        });
    }
}
