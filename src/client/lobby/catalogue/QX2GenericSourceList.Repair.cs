/*
 * Takes parts that sit in more than one slot out of the custom units of a catalogue.
 * CheckSlotSamePart walks customUnits once with one shared set of part ids, mends the built model
 * where there is one and the stored design where there is none, and pushes the data once at the
 * end if anything was taken out. Doubles are logged with a dump of all custom units before they
 * are removed. The code works on the entries and the player data that a load has put in place.
 */
using System.Text;

namespace Game;

/// <content>Mends designs that have one part in two slots.</content>
public partial class QX2GenericSourceList
{
    /// <summary>Leaves each part in one slot only, and sends what has changed; false when all was in order.</summary>
    public bool CheckSlotSamePart()
    {
        var seen = new HashSet<int>();
        // Gathered with |=, which still runs the repair of the later entries once it is true.
        var isRepaired = false;
        foreach (var entry in customUnits)
            if (entry.isUnitCreated) isRepaired |= RepairModel((CustomUnit)entry.unit!, seen);
            else if (_playerData!.customUnits!.Get(entry.id, logIfNotFound: false) is { } design) isRepaired |= RepairDesign(design, seen);
        if (isRepaired) QXWorldData.customUnits.LazyPush();
        return isRepaired;
    }

    /// <summary>The parts of all custom units, as their designs and their models have them.</summary>
    public string DebugCustomUnitParts()
    {
        var text = new StringBuilder();
        foreach (var entry in customUnits)
            try
            {
                Describe(entry, text);
            }
            catch (Exception error)
            {
                text.Append($"expection : {error}\n");
            }
        return text.ToString();
    }

    private bool RepairModel(CustomUnit unit, HashSet<int> seen)
    {
        // Add returns false for an id already seen, so the first holder keeps the part: ids 7, 9,
        // 7 give one double, the last. ToList is needed because a second run of the query would
        // find all these ids seen.
        var doubles = unit.allParts.Where(part => part.partType != PartType.MainFrame && !seen.Add(part.dataPart!.id)).ToList();
        if (doubles.Count == 0) return false;
        foreach (var part in doubles) ReportDouble("source", part.dataPart!.id, part.slotPlug.Living()?.name, unit.name);
        foreach (var part in doubles)
        {
            part.PlugOut();
            EngineObject.Destroy(part.sceneObject);
        }
        unit.SaveSlots();
        unit.Recalc();
        return true;
    }

    private bool RepairDesign(DataCustomUnit design, HashSet<int> seen)
    {
        // Read from the end, so the last slot with an id keeps it: of a=5 and b=5, slot a goes.
        var doubles = Enumerable.Reverse(design.slots).Where(slot => slot.id > 0 && !seen.Add(slot.id)).ToList();
        if (doubles.Count == 0) return false;
        foreach (var slot in doubles) ReportDouble("data", slot.id, slot.name, $"{design.id}");
        design.slots.RemoveAll(doubles.Contains);
        design.DP_DirtySlot();
        return true;
    }

    private void ReportDouble(string place, int partId, string? slot, string unit) => KestLog.Error(
        $"QX2GenericSourceList same part in slot found({place}),partId={partId},slot={slot},unit={unit}\n{DebugCustomUnitParts()}");

    private void Describe(QX2GenericSource entry, StringBuilder text)
    {
        var design = _playerData!.customUnits!.Get(entry.id)!;
        text.Append($"unitData.{entry.id}(root={design.rootId}):\n");
        foreach (var slot in Enumerable.Reverse(design.slots)) text.Append($"{slot.name}={slot.id}\n");
        if (!entry.isUnitCreated || entry.unit is not CustomUnit unit) return;
        text.Append($"unitSource.{entry.id}(root={Label(unit.rootPart!)}):\n");
        foreach (var part in unit.allParts) text.Append($"{part.sceneObject.parent.Living()?.name ?? "NULL"}={Label(part)}\n");

        static string Label(Part part) => $"{part.dataPart!.id}.{part.dataPart.name}";
    }
}
