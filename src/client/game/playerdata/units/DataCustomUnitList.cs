namespace Game;

/// <summary>The units that a player has designed.</summary>
public class DataCustomUnitList(DataPartList parts) : DataList<DataCustomUnit>(dataTarget)
{
    public const string dataTarget = "customUnits";

    private const string firstTemplate = "Human_Mini";

    private static readonly List<string> starterHulls = ["MF_Mini", "MF_Mini1"];

    /// <summary>The units that can be used, in the order of their making.</summary>
    public IReadOnlyList<int> unitIdList => [.. idDict.Values.Where(unit => unit.isValid).Select(unit => unit.id)];

    public int count => unitIdList.Count;

    public bool Has(int id) => idDict.GetValueOrDefault(id) is { isValid: true };

    public DataCustomUnit? Get(int id, bool logIfNotFound = true)
    {
        if (idDict.TryGetValue(id, out var unit)) return unit;
        if (logIfNotFound) KestLog.Error($"DataCustomUnitList: unit not found:{id},allIds=[{_DebugId()}]");
        return null;
    }

    /// <summary>The numbers of all units, for the log.</summary>
    public string _DebugId() => string.Concat(idDict.Keys.Select(id => $"{id},"));

    /// <summary>Gives a new unit its number.</summary>
    public void AddInList(DataCustomUnit unit)
    {
        unit.id = freeId;
        Add(unit);
    }

    public void CheckData(IKestRequest request) =>
        Compare(request, (unit, record, out message) => unit.CheckData(record, out message));

    /// <summary>A unit that was made from a template has its number already.</summary>
    public void AS_Add(DataCustomUnit unit, Json body)
    {
        if (unit.id < 1) AddInList(unit);
        body.Record("customUnitAdds", unit.ToJsonObject(updateState: true));
    }

    public void ASRollback_Add(DataCustomUnit unit) => Remove_LocalOnly([unit]);

    /// <summary>Takes units apart; the player keeps their parts.</summary>
    public void AS_Cost(List<DataCustomUnit> units, Json body)
    {
        foreach (var unit in units) AS_Cost(unit, body);
        parts.CalcMemoryData(this, recompute: false, send: false);
    }

    public void AS_Cost(DataCustomUnit unit, Json body)
    {
        foreach (var part in parts.all.Values.Where(part => part.installOn == unit.id)) part.installOn = 0;
        QXWorldData.player.sourceList?.RemoveCustomUnits(unit.id);
        body.Record("customUnitCosts", new Json { { "id", unit.id } });
        Remove_LocalOnly([unit]);
    }

    public void Remove_LocalOnly(IEnumerable<DataCustomUnit> units)
    {
        foreach (var unit in units)
        {
            idDict.Remove(unit.id);
            (unit.id, unit.rootId) = (0, 0);
            unit.slots.Clear();
        }
    }

    /// <summary>Empties units that are about to go; they no longer count as there.</summary>
    public void SetInvalid(IEnumerable<DataCustomUnit> units)
    {
        foreach (var unit in units)
        {
            unit.isValid = false;
            unit.slots.Clear();
        }
    }

    /// <summary>Tells the scripts which units have one of the changed parts built in, also when there are none.</summary>
    public void CheckScoreDirtyWhenPartChange(IReadOnlyList<DataPart> changed) =>
        QXWorldData.Call_QXWorldData2_OnCustomUnitChange([.. idDict.Values.Where(unit => unit.CheckScoreDirtyWhenPartChange(changed))]);

    protected override DataCustomUnit Make(Json record) => new(parts, record);
    protected override void Add(DataCustomUnit unit) => idDict.Add(unit.id, unit);

    /// <summary>Gives a player who has been through the first tutorial a unit if he has none; else finds out which was his first.</summary>
    public void Check(bool isMyData)
    {
        if (!isMyData) return;
        if (count == 0 && QXWorldData.userState.HasTutorial(TutorialStateName.Tutorial1)) GrantFirstUnit();
        else if (QXWorldData.firstCustomUnit is not { firstId: > 0, customUnitName: not "" }) FindFirstUnit();
    }

    private static void GrantFirstUnit()
    {
        if (CustomUnitTemplateDefine.CreateUnit(firstTemplate, out var newParts) is { } unit)
            DataAPI.CustomUnits_Add(firstTemplate, unit, newParts!);
    }

    private void FindFirstUnit()
    {
        var starter = idDict.Values.Select(unit => starterHulls.IndexOf(unit.GetMainFrameName()) + 1).FirstOrDefault(number => number > 0);
        QXWorldData.firstCustomUnit.Set(starter);
    }

    /// <summary>Unit by unit its hull, then what is in its slots.</summary>
    internal List<int> PartIdsOf(IEnumerable<int> unitIds)
    {
        var units = unitIds.Select(id => Get(id)).OfType<DataCustomUnit>();
        var partIds = units.SelectMany(unit => unit.slots.Select(slot => slot.id).Prepend(unit.rootId));
        return [.. partIds.Where(id => id > 0)];
    }

    /// <summary>Sends the scores that may have changed; false when there are none.</summary>
    public bool LazyPushScore()
    {
        var changed = idDict.Values.Where(unit => unit.dirtyScore).ToList();
        if (changed.Count > 0) DataAPI.CustomUnits_PushScore(changed);
        return changed.Count > 0;
    }

    /// <summary>Sends the units that have changed.</summary>
    public void LazyPush()
    {
        var changed = idDict.Values.Where(unit => unit.dirtySub).ToList();
        if (changed.Count > 0) DataAPI.CustomUnits_PushSub(changed);
    }
}
