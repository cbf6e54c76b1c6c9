/*
 * Applies pilot records to a generic unit, which holds a list of its drivers and, by slot number,
 * the level of each slot and the id of the pilot in it. Enter takes the kinds of record in an
 * order that lets one request empty a slot, dismiss its pilot, hire another and seat him. Seats
 * and slots are written at once and compared with what the game saw; level-ups go through the
 * ledger's figures.
 */
namespace Server;

/// <summary>Enters how the pilots of generic units are hired, seated, trained and dismissed.</summary>
public static class DriverRecords
{
    private const int nobody = 0;

    private static readonly string[] figures = [DriverField.quality, DriverField.level, DriverField.stars];

    public static void Enter(Ledger ledger)
    {
        foreach (var record in ledger.Records("driverSlotUnlock")) UnlockSlot(Unit(record), record);
        foreach (var record in ledger.Records("driverUninstall")) Seat(record, nobody);
        foreach (var record in ledger.Records("driverRemove")) Drivers(record).Remove(Driver(record));
        // A pilot whose id the unit already has is described anew, not refused.
        foreach (var record in ledger.Records("driverAdd")) Describe(Drivers(record).FindOrAdd(record.Pick(["id"], [])), record);
        foreach (var record in ledger.Records("driverRecreate")) Describe(Driver(record), record);
        // Follows the hiring because Driver refuses an id that isn't in the unit's list yet.
        foreach (var record in ledger.Records("driverInstall")) Seat(record, Driver(record, "driverId").Int("id"));
        foreach (var record in ledger.Records("driverLevelUp")) ledger.RaiseLevel(Driver(record), DriverField.level, record);

        void Seat(Json record, int driverId) => DriverRecords.Seat(Unit(record), Drivers(record), record, driverId);
        Json Unit(Json record) => ledger.Named("genericUnits", record, "unitId");
        EntryList Drivers(Json record) => ledger.Entries(Unit(record)[UnitField.drivers]!);
        Json Driver(Json record, string id = "id") => Drivers(record).Entry(record.Int(id));
    }

    private static void UnlockSlot(Json unit, Json record)
    {
        // The swap gives back the level that stood there; anything but 0 means that the slot was
        // open already.
        var oldLevel = unit[UnitField.slotLevels]!.Swap(record.Int("driverSlotId"), 1, blank: 0).whole;
        Refusal.Unless(oldLevel == 0, RspCode.GameError_DataNeedUpdate);
    }

    private static void Seat(Json unit, EntryList drivers, Json record, int driverId)
    {
        var slot = record.Int("driverSlotId");
        var seenByGame = record.Int("oldDriverId");
        var stored = unit[UnitField.slotDrivers]!.Swap(slot, driverId, blank: nobody).whole;
        // At a login the game empties a slot that is locked or whose pilot has gone, without telling.
        var wasEmptied = seenByGame == nobody && !(IsOpen(unit, slot) && drivers.Find(stored) is not null);
        // If pilot 7 is stored and the game saw 0, this passes only when the slot is locked or 7
        // is no longer among the drivers. Any other id that the game saw must equal the stored
        // one.
        Refusal.Unless(stored == seenByGame || wasEmptied, RspCode.GameError_DataNeedUpdate);
    }

    /// <summary>
    /// A slot beyond the end of the list counts as locked.
    /// </summary>
    private static bool IsOpen(Json unit, int slot) => unit[UnitField.slotLevels]!.items.ElementAtOrDefault(slot)?.whole > 0;

    private static void Describe(Json driver, Json record)
    {
        driver.Set(DriverField.name, record.Text(DriverField.name));
        foreach (var field in figures) driver.Set(field, record.Amount(field));
    }
}
