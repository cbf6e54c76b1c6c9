namespace Game;

/// <summary>The catalogue of a player: all that he could put into a fleet.</summary>
[OpenToRules("Each participant of a battle has a catalogue of his units")]
public partial class QX2GenericSourceList
{
    public List<QX2GenericSource> customUnits = [];
    public List<QX2GenericSource> prefabUnits = [];
    public List<QX2GenericSource> allUnits = [];

    protected PlayerData? _playerData;

    public bool isLoad => _playerData is not null;

    /// <summary>Each entry once.</summary>
    protected virtual IEnumerable<QX2GenericSource> entries => [.. customUnits, .. prefabUnits, .. allUnits];

    public virtual void Clear()
    {
        DropEntries();
        _playerData = null;
    }

    public virtual void Recalc()
    {
        foreach (var entry in entries) entry.Recalc();
    }

    public virtual void Load(PlayerData data)
    {
        Begin(data);
        allUnits.AddRange(data.units?.allUnits.Select(unit => NewEntry(GenericType.Unit, unit.name)) ?? []);
        ReloadCustomUnits();
        prefabUnits.AddRange(PrefabUnitDefine.GetAllPrefabUnitsName().Select(name => NewEntry(GenericType.PrefabUnit, name)));
    }

    public virtual void AllUnitCreate() => BuildModels(allUnits);

    public virtual void CustomUnitCreate() => BuildModels(customUnits);

    public virtual void PrefabUnitCreate() => BuildModels(prefabUnits);

    public virtual QX2GenericSource? GetCustomUnitSource(int id) => customUnits.Find(entry => entry.id == id);

    public virtual QX2GenericSource? GetPrefabUnitSource(string name) => Named(prefabUnits, name);

    public virtual QX2GenericSource? GetUnitSource(string unitName) => Named(allUnits, unitName);

    public virtual CustomUnit? GetCustomUnit(int id)
    {
        if (GetCustomUnitSource(id) is { } entry) return entry.unit as CustomUnit;
        EngineLog.Error($"QX2GenericSourceList: try to get a invalid unit id:{id}");
        return null;
    }

    /// <summary>The part in the model of the unit into which it is built.</summary>
    public virtual Part? GetPart(DataPart partData) =>
        GetCustomUnit(partData.installOn)?.allParts.FirstOrDefault(part => part.id == partData.id);

    /// <summary>Adds the custom units that the player has gained.</summary>
    public virtual void ReloadCustomUnits()
    {
        foreach (var id in _playerData?.customUnits?.unitIdList ?? [])
            if (GetCustomUnitSource(id) is null) customUnits.Add(new QX2GenericSource(ModelExhibitNode.nodeInvisible, _playerData!, id));
    }

    public virtual void RemoveCustomUnits(int id)
    {
        if (GetCustomUnitSource(id) is not { } entry) return;
        entry.Clear();
        customUnits.Remove(entry);
    }

    protected void Begin(PlayerData data)
    {
        Clear();
        _playerData = data;
        ModelExhibitNode.Init();
    }

    protected void DropEntries()
    {
        foreach (var entry in entries) entry.Clear();
        customUnits.Clear();
        prefabUnits.Clear();
        allUnits.Clear();
    }

    protected QX2GenericSource NewEntry(GenericType type, string name) => new(ModelExhibitNode.nodeInvisible, _playerData!, type, name);

    protected static QX2GenericSource? Named(List<QX2GenericSource> list, string name) => list.Find(entry => entry.name == name);

    private static void BuildModels(List<QX2GenericSource> list)
    {
        foreach (var entry in list) _ = entry.unit;
    }
}
