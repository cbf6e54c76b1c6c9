namespace Game;

/// <summary>What the player has collected, by name.</summary>
public class DataPlayerCollectionList() : DataMirror(dataTarget)
{
    public const string dataTarget = "playerCollections";

    private readonly Dictionary<string, DataPlayerCollection> _dict = [];

    /// <summary>What belongs to an activity.</summary>
    public readonly List<DataPlayerCollection> activityCollection = [];

    /// <summary>0 for a name that isn't there.</summary>
    public int this[string name] => _dict.GetValueOrDefault(name)?.amount ?? 0;

    /// <summary>Whether there are more than so many.</summary>
    public bool CheckBalance(string name, int n) => n < this[name];

    public DataPlayerCollection? Get(string name, bool report = true)
    {
        var found = _dict.GetValueOrDefault(name);
        if (found is null && report) GameClient.SetClientDataLogicError($"DataPlayerCollection.Get: no data found, name={name}");
        return found;
    }

    protected override void Read(Json data)
    {
        _dict.Clear();
        activityCollection.Clear();
        data.Each(record =>
        {
            var thing = new DataPlayerCollection
            {
                id = record.Int("id"), name = record.Text("n"), amount = record.Int("a"),
                refTime = KestJSONObjectReader.ReadDateTimeTS(record, "r"),
            };
            if (thing.info.refActivityName != "") activityCollection.Add(thing);
            if (!thing.info.delete) _dict.TryAdd(thing.name, thing);
        });
    }
}
