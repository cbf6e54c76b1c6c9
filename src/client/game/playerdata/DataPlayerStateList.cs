namespace Game;

/// <summary>What the server keeps for the client, by name. It lists all states that there are.</summary>
public class DataPlayerStateList() : DataMirror(dataTarget)
{
    public const string dataTarget = "playerStates";

    private readonly Dictionary<string, DataPlayerState> _dict = [];

    /// <summary>One that isn't listed is a client error.</summary>
    public DataPlayerState? Get(string name)
    {
        if (_dict.TryGetValue(name, out var state)) return state;
        ReportUnlisted(nameof(DataPlayerState), name);
        return null;
    }

    public int GetInt(string name) => Get(name)?.valueInt ?? 0;
    public string GetStr(string name) => Get(name)?.valueStr ?? "";

    /// <summary>A request takes any number of these; of each of the kinds that end in "One" it takes only the last.</summary>
    public bool AS_SetValue(PlayerStateValueSet set, Json body) => Get(set.name) is not null && set.needSet && AS_SetValue([set], body);

    /// <summary>False when none of the states is there.</summary>
    public bool AS_SetValue(List<PlayerStateValueSet> sets, Json body)
    {
        var records = body.Records("playerStateValues");
        var before = records.count;
        foreach (var set in sets)
            if (Get(set.name) is { } state) records.Add(state.Change(set));
        return records.count > before;
    }

    public bool AS_SetValueOne(string name, string valueStr, int valueInt, Json body) =>
        AS_SetValueOne(new PlayerStateValueSet(name) { setStr = true, valueStr = valueStr, setInt = true, valueInt = valueInt }, body);

    public bool AS_SetValueOne(PlayerStateValueSet set, Json body) =>
        SetOne(set.name, body, "playerStateValue", state => state.Change(set));

    public bool AS_SetIntOne(string name, int valueInt, Json body) => SetOne(name, body, "playerStateInt", state =>
    {
        var record = new Json { { "id", state.id }, { "i", valueInt }, { "old", state.valueInt } };
        state.valueInt = valueInt;
        return record;
    });

    public bool AS_SetStrOne(string name, string valueStr, Json body) => SetOne(name, body, "playerStateStr", state =>
    {
        var record = new Json { { "id", state.id }, { "s", valueStr }, { "old", state.valueStr } };
        state.valueStr = valueStr;
        return record;
    });

    /// <summary>Records a state as it is.</summary>
    public bool AS_New(string name, Json body) => SetOne(name, body, "playerStateNew", state => state.ToJsonObject());

    private bool SetOne(string name, Json body, string field, Func<DataPlayerState, Json> change)
    {
        if (Get(name) is not { } state) return false;
        body.Set(field, change(state));
        return true;
    }

    protected override string fillName => "FillDataFromRsp";

    protected override void Read(Json data)
    {
        _dict.Clear();
        data.Each(record =>
        {
            var state = new DataPlayerState { id = record.Int("id"), valueInt = record.Int("i"), valueStr = record.Text("s") };
            if (InfoPlayerState.Get(state.id) is { } kind) _dict.Add(kind.name, state);
            else KestLog.Warning($"DataPlayerState: a invalid state found: id = {state.id}");
        });
    }
}
