namespace Server;

/// <summary>Enters how generic units are unlocked and raised, and what becomes of their pilots.</summary>
public static class UnitRecords
{
    private const string units = "genericUnits";
    private const int tutorialBlueprints = 100;

    public static void Enter(Ledger ledger)
    {
        foreach (var id in ledger.Records("unitId")) SetLock(ledger, ledger.List(units).Entry(id));
        foreach (var record in ledger.Records("unitLevelUp", "unitLevelUps"))
            ledger[ledger.Named(units, record), "l"].Add(record.Amount("levelAdd"), record.Int("oldLevel"));
        EnterDrivers(ledger);
    }

    // Unlocking and the tutorial's locking write the same record, so here alone the event decides.
    private static void SetLock(Ledger ledger, Json unit)
    {
        if (ledger.call.name == "genericUnits.tutorialSet")
        {
            ledger[unit, "l"].Set(0);
            ledger[unit, "b"].Set(tutorialBlueprints);
        }
        else ledger[unit, "l"].Set(1, old: 0);
    }

    private static void EnterDrivers(Ledger ledger)
    {
        foreach (var record in ledger.Records("driverSlotUnlock")) ChangeSlot(record, "sl", from: 0, to: 1);
        foreach (var record in ledger.Records("driverUninstall")) ChangeSlot(record, "i", record.Int("oldDriverId"), to: 0);
        foreach (var record in ledger.Records("driverRemove")) Drivers(record).RemoveItem(Driver(record));
        foreach (var record in ledger.Records("driverAdd")) Describe(Drivers(record).EntryOr(record.Pick(["id"], [])), record);
        foreach (var record in ledger.Records("driverRecreate")) Describe(Driver(record), record);
        foreach (var record in ledger.Records("driverInstall"))
            ChangeSlot(record, "i", record.Int("oldDriverId"), to: Driver(record, "driverId").Int("id"));
        foreach (var record in ledger.Records("driverLevelUp"))
            ledger[Driver(record), "l"].Add(record.Amount("levelAdd"), record.Int("oldLevel"));

        Json Unit(Json record) => ledger.Named(units, record, "unitId");
        Json Drivers(Json record) => Unit(record)["d"]!;
        Json Driver(Json record, string key = "id") => Drivers(record).Entry(record.Int(key));

        void ChangeSlot(Json record, string list, int from, int to)
        {
            var (unit, slot) = (Unit(record), record.Int("driverSlotId"));
            var stored = unit[list]!.Swap(slot, to, blank: 0).whole;
            // At a login the game empties a slot that is locked or whose pilot has gone, without telling.
            Refusal.Unless(stored == from || (list == "i" && from == 0 && !IsAtWork(unit, slot, stored)), RspCode.GameError_DataNeedUpdate);
        }
    }

    private static bool IsAtWork(Json unit, int slot, long driverId) =>
        unit["sl"]!.items.ElementAtOrDefault(slot)?.whole > 0 && unit["d"]!.Find(driverId) is not null;

    private static void Describe(Json driver, Json record)
    {
        driver.Set("n", record.Text("n"));
        foreach (var field in new[] { "q", "l", "s" }) driver.Set(field, record.Amount(field));
    }
}
