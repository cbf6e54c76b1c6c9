/*
 * Changes the pilots and pilot slots of generic units and writes each change into the caller's
 * Json body. Each AS_ method first checks that the unit, pilot or slot fits, and leaves through
 * Misfit before anything is changed or recorded. Records that hold old values are built before the
 * unit is altered, and all but the slot unlock end by telling QXWorldData.
 */
namespace Game;

/// <content>How pilots are hired, trained and dismissed.</content>
public partial class DataGenericUnitList
{
    /// <summary>No pilot rises above the player's base.</summary>
    public bool AS_DriverLevelUp(string name, DataDriver driver, int levelAdd, Json body)
    {
        // With a base at level 10, a pilot at 8 may gain 2 but not 3.
        if (EmployerOf(name, driver) is not { } unit || driver.level + levelAdd > QXWorldData.playerBase.level)
            return Misfit("DriverLevelUp");
        body.Add("driverLevelUp", new Json
        {
            { "unitId", unit.id },
            { "id", driver.id },
            { "oldLevel", driver.level },
            { "levelAdd", levelAdd }
        });
        driver.level += levelAdd;
        QXWorldData.Call_QXWorldData2_OnGenericUnitDriverLevelUp(unit, levelAdd);
        return true;
    }

    public bool AS_DriverSlotUnlock(string name, int slotId, Json body)
    {
        // Level 0 marks a locked slot, so unlocking the same slot twice is refused.
        if (Get(name) is not { } unit || !HasSlot(unit, slotId) || unit.slotLevel[slotId] != 0) return Misfit("DriverSlotUnlock");
        unit.slotLevel[slotId] = 1;
        body.Add("driverSlotUnlock", new Json { { "unitId", unit.id }, { "driverSlotId", slotId } });
        return true;
    }

    /// <summary>The pilot who sat there stays with the unit.</summary>
    public bool AS_DriverAddAndInstall(string name, int slotId, DataDriver driver, Json body)
    {
        if (Get(name) is not { } unit || !HasSlot(unit, slotId)) return Misfit("DriverAddAndInstall");
        // Has to come first, since the records and the slot below all take driver.id.
        if (driver.id < 1) unit.AddInList(driver);
        var record = SlotRecord(unit, slotId);
        record.Add("driverId", driver.id);
        body.Add("driverInstall", record);
        body.Add("driverAdd", driver.ToJsonObject(unit.id));
        // Overwritten only after SlotRecord has read it: if pilot 9 replaces pilot 4, the record
        // says oldDriverId 4 and driverId 9.
        unit.driverInstall[slotId] = driver.id;
        QXWorldData.Call_QXWorldData2_OnGenericUnitDriverCreate(unit, 1, driver.quality);
        return true;
    }

    public bool AS_DriverUnstallAndRemove(string name, int slotId, DataDriver driver, Json body)
    {
        if (EmployerOf(name, driver) is not { } unit || !HasSlot(unit, slotId)) return Misfit("DriverUnstallAndRemove");
        body.Add("driverRemove", driver.ToJsonObject(unit.id));
        // Taken before the slot is zeroed, or oldDriverId would read 0.
        body.Add("driverUninstall", SlotRecord(unit, slotId));
        unit.Remove(driver);
        unit.driverInstall[slotId] = 0;
        QXWorldData.Call_QXWorldData2_OnGenericUnitDriverRemove(unit, 1, driver.quality);
        return true;
    }

    /// <summary>Records the new values that the caller has given a pilot.</summary>
    public bool AS_DriverRecreate(string name, DataDriver driver, Json body)
    {
        if (EmployerOf(name, driver) is not { } unit) return Misfit("DriverRecreate");
        body.Add("driverRecreate", driver.ToJsonObject(unit.id));
        QXWorldData.Call_QXWorldData2_OnGenericUnitDriverCreate(unit, 1, driver.quality);
        return true;
    }

    /// <summary>The unit of that name, if the pilot serves it.</summary>
    private DataGenericUnitEx? EmployerOf(string name, DataDriver driver) =>
        Get(name) is { } unit && unit.drivers.GetValueOrDefault(driver.id) == driver ? unit : null;

    /// <summary>
    /// Slots count from 0, so a unit with three accepts 0 to 2.
    /// </summary>
    private static bool HasSlot(DataGenericUnitEx unit, int slotId) => slotId >= 0 && slotId < unit.driverInstall.Count;

    /// <summary>
    /// Indexes driverInstall unchecked, so callers must have passed HasSlot.
    /// </summary>
    private static Json SlotRecord(DataGenericUnitEx unit, int slotId) =>
        new() { { "unitId", unit.id }, { "driverSlotId", slotId }, { "oldDriverId", unit.driverInstall[slotId] } };
}
