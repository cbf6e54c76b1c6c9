namespace Game;

/// <content>Where the parts are built in.</content>
public partial class DataPartList
{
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
        if (root is { sub: PartSub.MainFrame })
        {
            root.installOn = unit.id;
            return true;
        }
        KestLog.Warning(root is null
            ? $"rootPart is missing, the customUnit will be removed from unit: {unit.rootId}"
            : $"rootPart'sub is not MainFrame. the customUnit will be removed from unit: {unit.rootId}");
        unit.rootId = 0;
        return false;
    }
}
