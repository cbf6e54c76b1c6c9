/*
 * Mirrors the server's list of collectables and changes it locally while requests are put
 * together. Read replaces everything from a reply; the AS_ methods write what they do into the
 * request body and adjust the amounts at once, and the ASRollback_ methods undo such a change when
 * given the same one again. _list and _dict hold the same objects, so a changed amount shows in
 * both.
 */
namespace Game;

/// <summary>What the player has collected, by name.</summary>
public class DataPlayerCollectionList() : DataMirror(dataTarget)
{
    public const string dataTarget = "playerCollections";

    /// <summary>
    /// The index is the id, so ids that aren't taken leave null gaps.
    /// </summary>
    private readonly List<DataPlayerCollection?> _list = [];
    private readonly Dictionary<string, DataPlayerCollection> _dict = [];

    /// <summary>What belongs to an activity.</summary>
    public readonly List<DataPlayerCollection> activityCollection = [];

    /// <summary>0 for a name that isn't there.</summary>
    public int this[string name] => _dict.GetValueOrDefault(name)?.amount ?? 0;

    public int GetAmount(string name, bool allowNoData = true) => this[name];

    /// <summary>Whether there are more than so many.</summary>
    public bool CheckBalance(string name, int n) => n < this[name];

    /// <summary>Each at the place of its id; null when there is nothing.</summary>
    public List<DataPlayerCollection?>? GetCollectionList() => _list.Count > 0 ? _list : null;

    /// <summary>
    /// Hands out the list itself and not a copy, so the next Read clears it for the caller too.
    /// </summary>
    public List<DataPlayerCollection>? GetActivityCollectionList() => activityCollection.Count > 0 ? activityCollection : null;

    public DataPlayerCollection? Get(string name, bool report = true)
    {
        var found = _dict.GetValueOrDefault(name);
        if (found is null && report) ReportUnlisted(nameof(DataPlayerCollection), name);
        return found;
    }

    /// <summary>False when the player hasn't that many.</summary>
    public bool AS_Cost(PlayerCollectionChange cost, Json body)
    {
        if (cost.isNone) return true;
        // On failure neither the amount nor the body has been touched.
        if (Get(cost.name) is not { } thing || thing.amount < cost.amount) return false;
        KestLuaClient.Announce("QuestSystem.OnPlayerCollectionUse", cost.name, cost.amount);
        // The record must come before the subtraction because it reads the old amount: 5 with a
        // cost of 2 is recorded as old 5, amount 2, and leaves 3.
        body.Record("playerCollectionCosts", ToRecord(thing, cost));
        thing.amount -= cost.amount;
        return true;
    }

    public void ASRollback_Cost(PlayerCollectionChange cost)
    {
        if (!cost.isNone && Get(cost.name) is { } thing) thing.amount += cost.amount;
    }

    public bool AS_Add(PlayerCollectionChange add, Json body)
    {
        if (add.isNone) return true;
        // A first find isn't listed yet, which is normal here, so nothing is reported and an entry
        // with amount 0 is made.
        var thing = Get(add.name, report: false) ?? Create(add.name);
        var record = body.RecordAmount("playerCollectionAdds", ToRecord(thing, add), key: "name");
        // Only a thing that no reply and no standing add has mentioned is marked new; a second add
        // before the reply finds mentions at 1 and isn't.
        if (thing.mentions++ == 0) record.Set("new", true);
        thing.amount += add.amount;
        KestLuaClient.Announce("QuestSystem.OnPlayerCollectionGet", add.name, add.amount);
        return true;
    }

    public void ASRollback_Add(PlayerCollectionChange add)
    {
        if (add.isNone || Get(add.name) is not { } thing) return;
        thing.amount -= add.amount;
        // A thing made by the undone add stays listed, but its count is back at 0, so the next add
        // marks it new again.
        thing.mentions--;
    }

    /// <summary>Takes back what was collected for an activity, unless that has happened for this time already.</summary>
    public void AS_Reset(Json body, IEnumerable<DataPlayerCollection> collections, DateTime resetTime)
    {
        var hasTime = !resetTime.IsNoInitTime();
        var records = body.Records("playerCollectionResets");
        foreach (var thing in collections)
        {
            var record = new Json { { "id", thing.id }, { "name", thing.name }, { "oldAmount", thing.amount } };
            // With 7 held, the first call for a time records 7 and 0; a repeat for that time
            // leaves the amount alone. Without a time nothing is reset and only the current amount
            // is recorded.
            if (hasTime && thing.refTime != resetTime) (thing.amount, thing.refTime) = (0, resetTime);
            record.Add("amount", thing.amount);
            if (hasTime) record.Add("refData", resetTime.ToJson());
            records.Add(record);
        }
    }

    private static Json ToRecord(DataPlayerCollection thing, PlayerCollectionChange change) =>
        new() { { "id", thing.id }, { "name", thing.name }, { "old", thing.amount }, { "amount", change.amount } };

    private DataPlayerCollection Create(string name)
    {
        // Takes the lowest free id from 1 on: with 1, 2 and 4 taken it is 3.
        var id = 1;
        while (_list.ElementAtOrDefault(id) is not null) id++;
        var thing = new DataPlayerCollection { id = id, name = name };
        Place(thing);
        return thing;
    }

    private void Place(DataPlayerCollection thing)
    {
        _list.Put(thing.id, thing);
        _dict.TryAdd(thing.name, thing);
    }

    protected override string fillName => "FillDataFromRsp";

    protected override void Read(Json data)
    {
        _list.Clear();
        _dict.Clear();
        activityCollection.Clear();
        data.Each(record =>
        {
            var (id, name, amount) = (record.Int("id"), record.Text(CountedField.name), record.Int(CountedField.amount));
            var thing = new DataPlayerCollection { id = id, name = name, amount = amount, mentions = 1 };
            thing.refTime = KestJSONObjectReader.ReadDateTimeTS(record, CountedField.resetAt);
            // A deleted kind can still enter the activity list, though it can't be found by name
            // or id.
            if (thing.info.refActivityName != "") activityCollection.Add(thing);
            if (!thing.info.delete) Place(thing);
        });
    }
}
