/*
 * Keeps the parts by id and ties them to the custom units that use them. FillData replaces the
 * parts but leaves their derived values and installOn unset, so Check has to run afterwards, once
 * the custom units are there too. Check rebuilds installOn from the slots and roots of the units,
 * and corrects units that refer to unusable parts.
 */
namespace Game;

/// <summary>The parts of a player.</summary>
public class DataPartList
{
    private const string dataTarget = "parts";

    private readonly Dictionary<int, DataPart> dict = [];

    public bool init { get; private set; }
    public IReadOnlyDictionary<int, DataPart> all => dict;

    public DataPart? Get(int id) => dict.GetValueOrDefault(id);

    /// <summary>The first part of a name with so many stars.</summary>
    public DataPart? Find(string name, int minStar) => dict.Values.FirstOrDefault(part => part.name == name && part.star >= minStar);

    /// <summary>Gives a new part its number.</summary>
    public void AddInList(DataPart part)
    {
        // Counting starts just past the number of parts, so gaps may stay: with ids 1, 2 and 4 it
        // tries 4, finds it taken and gives 5.
        for (part.id = dict.Count + 1; dict.ContainsKey(part.id);) part.id++;
        part.CalcMemoryData();
        dict.Add(part.id, part);
    }

    public void Clear() => dict.Clear();

    public void FillData(Json reply)
    {
        if (!reply.Has(dataTarget)) return;
        dict.Clear();
        init |= reply.ReadEach(dataTarget, "DataPartList.FillData", record =>
        {
            var part = record.text is { } simple ? new DataPart(simple) : new DataPart(record);
            if (!dict.TryAdd(part.id, part)) KestLog.MError("DataPartList.FillData", $"the same part id found: {record}");
            // On a duplicate id the later record wins; TryAdd serves to notice and log it.
            dict[part.id] = part;
        });
    }

    /// <summary>Works out what follows from the parts, and takes those out of units that aren't there or sit in two places.</summary>
    public void Check(DataCustomUnitList customUnits, bool saveData)
    {
        foreach (var part in dict.Values)
        {
            part.installOn = 0;
            part.CalcMemoryData();
        }
        // Shared by all units: a part in the slots of two units stays with the one that comes
        // first in ids.
        var seen = new HashSet<int>();
        foreach (var unit in customUnits.ids.Select(id => customUnits.Get(id)!).Where(unit => unit.isValid))
        {
            // Install sets installOn while RemoveAll tests the slots. Slots with an id below 1 are
            // kept, and bad ones go even without saveData, which decides only whether the unit is
            // marked dirty.
            if (unit.slots.RemoveAll(slot => slot.id > 0 && !Install(slot.id, unit, seen)) > 0 && saveData) unit.DP_DirtySlot();
            if (unit.rootId < 1) continue;
            if (Get(unit.rootId) is { sub: PartSub.MainFrame } root) root.installOn = unit.id;
            else Dissolve(unit);
        }
        if (saveData) customUnits.LazyPush();
    }

    private bool Install(int id, DataCustomUnit unit, HashSet<int> seen)
    {
        var part = Get(id);
        if (part is not { isValid: true }) KestLog.Warning($"part in slot is missing or invalid, the part will be removed from unit: {id}");
        else if (!seen.Add(id)) KestLog.Warning($"part in slot is duplicated, the part will be removed from unit: {id}");
        else return (part.installOn = unit.id) > 0;
        return false;
    }

    private static void Dissolve(DataCustomUnit unit)
    {
        // Logged before the reset, as the message needs the old rootId.
        KestLog.Warning($"rootPart is missing or no MainFrame, the customUnit will be removed from unit: {unit.rootId}");
        (unit.rootId, unit.isValid) = (0, false);
    }
}
