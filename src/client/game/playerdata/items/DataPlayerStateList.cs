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
        GameClient.SetClientDataLogicError($"DataPlayerState.Get: no data found, name={name}");
        return null;
    }

    public int GetInt(string name) => Get(name)?.valueInt ?? 0;
    public string GetStr(string name) => Get(name)?.valueStr ?? "";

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
