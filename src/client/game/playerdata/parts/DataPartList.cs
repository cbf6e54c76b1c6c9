namespace Game;

/// <summary>The parts of a player.</summary>
public class DataPartList() : DataStockList<DataPart>(dataTarget, "part")
{
    public const string dataTarget = "parts";

    /// <summary>Up to this base level, other players aren't told what somebody has found.</summary>
    private const int lastQuietLevel = 3;

    /// <summary>One step of a plan to raise parts; the costs are for whoever makes the plan.</summary>
    public record struct PartLevelUp(DataPart part, int levelAdd, int moneyCost = 0, int powerCostAdd = 0);

    /// <summary>The new marks of a part.</summary>
    public record struct PartUserFlagSet(DataPart part, string userFlag);

    /// <summary>Parts in units need no room.</summary>
    public override int count
    {
        get
        {
            var loose = 0;
            // Buttons ask twice a second, and a query would leave garbage behind each time.
            foreach (var part in idDict.Values)
                if (!part.isInstalled) loose++;
            return loose;
        }
    }

    public override int capacity => QXWorldData.totalPartCapacity;

    /// <summary>The first part of a name with at least so many stars.</summary>
    public DataPart? Find(string name, int minStar) =>
        idDict.Values.Where(part => part.name == name && part.star >= minStar).MinBy(part => part.id);

    public void CheckData(IKestRequest request) =>
        Compare(request, (part, record, out message) => part.CheckData(record, out message));

    public override void AddInList(DataPart part)
    {
        part.CalcMemoryData();
        base.AddInList(part);
    }

    public bool AS_LevelUp(DataPart part, int levelAdd, Json body)
    {
        if (!CanLevelUp(part, levelAdd)) return false;
        body.Add("partLevelUp", LevelUp(part, levelAdd));
        QXWorldData.Call_QXWorldData2_OnPartLevelUp([part], [levelAdd]);
        return true;
    }

    /// <summary>Stops at the first part that can't be raised; those before it stay raised.</summary>
    public bool AS_LevelUp(List<PartLevelUp> levelUps, Json body)
    {
        if (!IsLoaded(nameof(AS_LevelUp))) return false;
        if (levelUps.Count == 0) return Refused.Because("DataPartList.AS_LevelUp: partLevelUps.Count == 0");
        var records = body.Records("partLevelUps");
        foreach (var step in levelUps.Where(step => step.levelAdd > 0))
        {
            if (!CanLevelUp(step.part, step.levelAdd)) return false;
            records.Add(LevelUp(step.part, step.levelAdd));
        }
        var raised = levelUps.Select(step => step.levelAdd > 0 ? step.part : null);
        var levelAdds = levelUps.Select(step => Math.Max(step.levelAdd, 0));
        QXWorldData.Call_QXWorldData2_OnPartLevelUp([.. raised], [.. levelAdds]);
        return true;
    }

    private bool CanLevelUp(DataPart part, int levelAdd)
    {
        if (!CanChange(part, nameof(AS_LevelUp))) return false;
        var level = part.level + levelAdd;
        if (level > ConfigCommon._.PartMaxLevel) return Refused.Misfit("DataPartList.AS_LevelUp");
        return level <= QXWorldData.playerBase.level
            || Refused.Because("DataPartList.AS_LevelUp: dst level is higher than playerBaseLevel");
    }

    private static Json LevelUp(DataPart part, int levelAdd)
    {
        var record = new Json { { "id", part.id }, { "oldLevel", part.level }, { "levelAdd", levelAdd } };
        part.level += levelAdd;
        return record;
    }

    /// <summary>The most stars that a part may have are the caller's to mind.</summary>
    public bool AS_StarUp(DataPart part, int starAdd, Json body)
    {
        if (!IsLoaded(nameof(AS_StarUp))) return false;
        if (!Holds(part)) return Refused.Misfit("DataPartList.StarUp");
        body.Add("partStarUp", new Json
        {
            { "id", part.id }, { "n", part.name }, { "q", part.quality }, { "type", $"{part.type}" },
            { "oldStar", part.star }, { "starAdd", starAdd },
        });
        part.star += starAdd;
        QXWorldData.Call_QXWorldData2_OnPartStarUp(part, starAdd);
        return true;
    }

    public bool AS_UserFlagSet(List<PartUserFlagSet> sets, Json body) => MarkAll(sets.ConvertAll(set => (set.part, set.userFlag)), body);

    /// <summary>A hull takes its unit with it.</summary>
    public override bool AS_Cost(DataPart part, Json body, string costType)
    {
        if (!CanChange(part, nameof(AS_Cost))) return false;
        if (part is { type: PartType.MainFrame, isInstalled: true } && QXWorldData.customUnits.Get(part.installOn) is { } unit)
            QXWorldData.customUnits.AS_Cost(unit, body);
        OnCost([part], costType);
        Spend(part, body);
        return true;
    }

    public override void ASRollback_Cost(DataPart part, int oldId)
    {
        base.ASRollback_Cost(part, oldId);
        QXWorldData.Call_QXWorldData2_OnPartCost_Rollback([part]);
    }

    protected override void Remove(DataPart part)
    {
        base.Remove(part);
        part.installOn = 0;
    }

    protected override void OnAdd(DataPart[] parts, Json body)
    {
        if (QXWorldData.playerBase.level <= lastQuietLevel) body.Set("disableBroadcast", true);
        QXWorldData.Call_QXWorldData2_OnPartAdd(parts);
    }

    protected override void OnAddRollback(DataPart part) => QXWorldData.Call_QXWorldData2_OnPartAdd_Rollback([part]);
    protected override void OnCost(DataPart[] parts, string costType) => QXWorldData.Call_QXWorldData2_OnPartCost(parts, costType);

    // Segments are often written in the short form.
    protected override DataPart Make(Json record) => record.text is { } simple ? new DataPart(simple) : new DataPart(record);

    public void Check(DataCustomUnitList customUnits, bool save) => CalcMemoryData(customUnits, recompute: true, save);

    /// <summary>Works out where the parts are built in; units lose those that aren't there or sit elsewhere too.</summary>
    /// <param name="recompute">Begins with all parts free, and works out what follows from their definitions.</param>
    /// <param name="send">Tells the server what was repaired.</param>
    public void CalcMemoryData(DataCustomUnitList customUnits, bool recompute, bool send)
    {
        if (recompute) Recompute(send);
        HashSet<int> seen = [];
        List<DataCustomUnit> lost = [];
        foreach (var unit in customUnits.all.Values.Where(unit => unit.isValid))
        {
            // The root comes first, so that a unit which has to go takes no part away from one that stays.
            if (unit.rootId > 0 && !InstallRoot(unit)) lost.Add(unit);
            else if (InstallSlots(unit, seen)) MarkRepaired(unit, send);
        }
        if (send) customUnits.LazyPush();
        if (lost.Count == 0) return;
        // The ids of another player's units would name ours on the server.
        if (customUnits == QXWorldData.customUnits) DataAPI.CustomUnits_Remove(lost);
        else customUnits.Remove_LocalOnly(lost);
    }

    // A repair that isn't sent now has to go with the next push, or the check before a battle would find the difference.
    private static void MarkRepaired(DataCustomUnit unit, bool send)
    {
        if (send) unit.DP_DirtySlot();
        else unit.dirtySubSlots = true;
    }

    private void Recompute(bool send)
    {
        foreach (var part in idDict.Values)
        {
            part.installOn = 0;
            part.CalcMemoryData();
            if (send && part is { type: PartType.MainFrame, isLock: true }) DataAPI.Parts_UserFlagSet(part, part.CalcUserFlag_Lock_Unset());
        }
    }

    /// <returns>Whether a slot had to go; of two with the same part the last one stays.</returns>
    private bool InstallSlots(DataCustomUnit unit, HashSet<int> seen)
    {
        var before = unit.slots.Count;
        for (var i = before - 1; i >= 0; i--)
        {
            var id = unit.slots[i].id;
            if (id < 1) continue;
            var isSound = idDict.GetValueOrDefault(id) is { isValid: true };
            if (isSound && seen.Add(id))
            {
                idDict[id].installOn = unit.id;
                continue;
            }
            var problem = isSound ? "duplicated" : "missing or invalid";
            KestLog.Warning($"part in slot is {problem}, the part will be removed from unit: {id}");
            unit.slots.RemoveAt(i);
        }
        return unit.slots.Count < before;
    }

    private bool InstallRoot(DataCustomUnit unit)
    {
        var root = idDict.GetValueOrDefault(unit.rootId);
        if (root is { sub: PartSub.MainFrame } or { isValid: false })
        {
            root.installOn = unit.id;
            if (root.isValid) return true;
            // The unit keeps its parts, and a login with the hull in the tables finds it ready.
            unit.isValid = false;
            KestLog.Warning($"rootPart has no definition, the customUnit can't be used: {root.name}");
            return true;
        }
        KestLog.Warning(root is null
            ? $"rootPart is missing, the customUnit will be removed from unit: {unit.rootId}"
            : $"rootPart'sub is not MainFrame. the customUnit will be removed from unit: {unit.rootId}");
        unit.rootId = 0;
        return false;
    }
}
