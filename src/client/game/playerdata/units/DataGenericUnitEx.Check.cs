/*
 * Compares the unit with a server record and stops at the first difference: its own fields first,
 * then the slot levels, then the pilots. The helpers return null for a match and otherwise a text,
 * which CheckData puts after a dump of both sides.
 */
namespace Game;

/// <content>The comparison with the server's record.</content>
public partial class DataGenericUnitEx
{
    /// <summary>Whether the record says the same; if not, the message shows both and where they part.</summary>
    public bool CheckData(Json record, out string message)
    {
        var isSameUnit = name == record.Text(UnitField.name) && level == record.Int(UnitField.level)
            && star == record.Int(UnitField.stars) && blueprint == record.Int(UnitField.blueprints);
        // An empty reason still counts as a difference: the unit's own fields differ and the dump
        // shows them. Only null means a match.
        var reason = isSameUnit ? SlotDifference(record.Ints(UnitField.slotLevels)) ?? DriverDifference(record.Field(UnitField.drivers)) : "";
        message = reason is null ? "" : _CheckDataMsg(record) + reason;
        return reason is null;
    }

    public string _CheckDataMsg(Json record)
    {
        var slots = slotLevel.Select((level, slot) => $"slotLevel.{slot}={level}&");
        // OfType drops the empty places of driverList, such as place 0.
        var pilots = driverList.OfType<DataDriver>().Select(driver => $"driver.{driver.id}={driver.ToJsonObject()}&");
        var unit = $"name={name}&level={level}&star={star}&blueprint={blueprint}&";
        return $"[check]: {record}\n[local]: {unit}{string.Concat(slots.Concat(pilots))}";
    }

    /// <summary>
    /// A shorter record is filled up with locked slots: with four install slots, levels 2, 1
    /// compare as 2, 1, 0, 0.
    /// </summary>
    private string? SlotDifference(List<int> levels)
    {
        while (levels.Count < ConfigDriver._.InstallSlotCount) levels.Add(0);
        if (levels.Count != slotLevel.Count) return "slotLevel.Count != slotLevelCheck.Count";
        for (var slot = 0; slot < levels.Count; slot++)
            if (levels[slot] != slotLevel[slot]) return $"slotLevel.{slot} not match";
        return null;
    }

    /// <summary>
    /// Pilots are matched by id, so their order doesn't matter; the number in the message is the
    /// place in the record.
    /// </summary>
    private string? DriverDifference(Json records)
    {
        foreach (var (place, record) in records.items.Index())
        {
            if (!drivers.TryGetValue(record.Int("id"), out var driver)) return $"driver.{place} driver data not found";
            if (!driver.CheckData(record)) return $"driver.{place} not match";
        }
        return null;
    }
}
