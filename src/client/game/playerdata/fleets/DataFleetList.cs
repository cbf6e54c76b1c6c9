namespace Game;

/// <summary>A participant's fleets of one game mode.</summary>
public abstract class DataFleetList<T>(string target) : DataMirror(target) where T : DataFleet
{
    /// <summary>Each at the place of its id; place 0 holds nothing.</summary>
    public readonly List<T?> fleets = [null];

    protected IEnumerable<T> present => fleets.OfType<T>();
    protected IEnumerable<T> unlocked => present.Where(fleet => !fleet.isLocked);

    public T? Get(int id) => fleets.ElementAtOrDefault(id);

    /// <summary>The first one that isn't locked.</summary>
    public T? Get() => unlocked.FirstOrDefault();

    public bool Has(int id) => Get(id) is { isLocked: false };
    public bool IsCustomUnitInUse(int id) => present.Any(fleet => fleet.IsCustomUnitInUse(id));

    public void Check(PlayerData player) => fleets.ForEach(fleet => fleet?.Check(player));
    public void OnCustomUnitChange(DataCustomUnit[] units) => fleets.ForEach(fleet => fleet?.OnCustomUnitChange(units));
    public void OnGenericUnitChange(DataGenericUnitEx[] units) => fleets.ForEach(fleet => fleet?.OnGenericUnitChange(units));
    public void DTRL_OnEvent_SettleStart() => fleets.ForEach(fleet => fleet?.DTRL_OnEvent_SettleStart());

    /// <summary>Sends the unlocked fleets that are due in one request, if there are any.</summary>
    protected void SendAll(Func<T, bool> isDue, Func<List<T>, KestRequest?> send)
    {
        if (!GameClient.isLoginOK) return;
        // The lobby asks each second, and mostly none is due.
        List<T>? due = null;
        foreach (var fleet in fleets)
            if (fleet is { isLocked: false } && isDue(fleet)) (due ??= []).Add(fleet);
        if (due is not null) send(due);
    }

    protected abstract T Make(Json record);

    protected override string fillName => "FillData(OneData)";

    protected override void Read(Json data)
    {
        fleets.Clear();
        fleets.PadTo(ConfigCruise._.FleetCount + 1);
        data.Each(record => fleets.Put(record.Int("id"), Make(record)));
    }
}
