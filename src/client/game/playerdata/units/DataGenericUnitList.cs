namespace Game;

/// <summary>The generic units of a participant: ships, turrets and base skills.</summary>
public class DataGenericUnitList(PlayerType playerType) : DataList<DataGenericUnitEx>(dataTarget)
{
    public const string dataTarget = "genericUnits";

    /// <summary>What the tutorial hands out for the unit that the player learns to unlock.</summary>
    public const int tutorialBlueprints = 100;

    public readonly PlayerType playerType = playerType;
    private readonly Dictionary<string, DataGenericUnitEx> dict = [];

    public IReadOnlyCollection<DataGenericUnitEx> allUnits => dict.Values;
    public DataGenericUnitEx[] allUnitArray => [.. dict.Values];
    public IReadOnlyCollection<string> allUnitNames => dict.Keys;
    public string[] allUnitNameArray => [.. dict.Keys];

    public DataGenericUnitEx? Get(string name) => dict.GetValueOrDefault(name);

    /// <summary>Whether the player owns it.</summary>
    public bool Has(string name) => Get(name) is { isUnlock: true };

    /// <summary>Adds a unit that isn't there yet.</summary>
    public void AddInList(DataGenericUnitEx unit)
    {
        if (dict.ContainsKey(unit.name)) return;
        if (unit.id < 1) unit.id = freeId;
        Add(unit);
    }

    /// <summary>Generic units refer to nothing, so there is nothing to repair; scripts check all lists alike.</summary>
    public void Check(bool saveData) { }

    public void CheckData(IKestRequest request) =>
        Compare(request, (unit, record, out message) => unit.CheckData(record, out message));

    public override void Clear()
    {
        base.Clear();
        dict.Clear();
    }

    protected override string fillName => "FillData(OneData)";
    protected override string segmentName => "FillDataCursor(OneData)";

    protected override DataGenericUnitEx Make(Json record) => new(record, playerType);

    protected override void Add(DataGenericUnitEx unit)
    {
        dict.Add(unit.name, unit);
        idDict.Add(unit.id, unit);
    }

    /// <summary>Whether blueprints suffice to unlock a unit; of that kind, and of that class.</summary>
    public bool HasReady() => AnyReady(null, null);

    public bool HasReady(GenericType genericType) => AnyReady(genericType, null);

    public bool HasReady(GenericType genericType, DefenceType unitType) =>
        AnyReady(genericType, genericType == GenericType.Unit ? unitType : null);

    // The lobby's markers keep asking this, so it is written to make no garbage.
    private bool AnyReady(GenericType? genericType, DefenceType? unitType)
    {
        foreach (var unit in dict.Values)
        {
            if (!unit.isReadyForUnlock) continue;
            if (genericType is not null && unit.research!.genericType != genericType) continue;
            if (unitType is null || SimpleUnitDefine.GetDefenceType(unit.name) == unitType) return true;
        }
        return false;
    }

    /// <summary>The levels that pilots add to a base skill.</summary>
    public int GetLevelUpAddForBaseSkill(string name)
    {
        if (Get(name) is not { } skill) return 0;
        var drivers = skill.InstalledDrivers().Select(installed => installed.driver);
        return drivers.Where(driver => driver.info.charType == CharType.CommonLevelAdd).Sum(driver => driver.valueInt);
    }

    /// <summary>Adds what pilots give to the units that they serve.</summary>
    public void SetGlobal(PlayerGlobalChars globalChars)
    {
        foreach (var unit in allUnits)
        {
            foreach (var (driver, factor) in unit.InstalledDrivers())
            {
                var chars = globalChars.GetOrCreateUnitNameChars(unit.name);
                Grant(chars, driver.info.charType, driver.value * factor);
                Grant(chars, driver.info.charType2, driver.value2 * factor);
            }
        }
    }

    private static void Grant(List<Characteristic> chars, CharType type, float value)
    {
        if (type > 0)
            chars.Add(new Characteristic(DriverCharProvider.inst, type, value, CharScope.Global, DriverCharProvider.Remark(), -1, ""));
    }

    /// <summary>No pilot rises above the player's base.</summary>
    public bool AS_DriverLevelUp(string name, DataDriver driver, int levelAdd, Json body)
    {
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
        if (Get(name) is not { } unit || !HasSlot(unit, slotId) || unit.slotLevel[slotId] != 0) return Misfit("DriverSlotUnlock");
        unit.slotLevel[slotId] = 1;
        body.Add("driverSlotUnlock", new Json { { "unitId", unit.id }, { "driverSlotId", slotId } });
        return true;
    }

    /// <summary>The pilot who sat there stays with the unit.</summary>
    public bool AS_DriverAddAndInstall(string name, int slotId, DataDriver driver, Json body)
    {
        if (Get(name) is not { } unit || !HasSlot(unit, slotId)) return Misfit("DriverAddAndInstall");
        if (driver.id < 1) unit.AddInList(driver);
        var record = SlotRecord(unit, slotId);
        record.Add("driverId", driver.id);
        body.Add("driverInstall", record);
        body.Add("driverAdd", driver.ToJsonObject(unit.id));
        unit.driverInstall[slotId] = driver.id;
        QXWorldData.Call_QXWorldData2_OnGenericUnitDriverCreate(unit, 1, driver.quality);
        return true;
    }

    public bool AS_DriverUnstallAndRemove(string name, int slotId, DataDriver driver, Json body)
    {
        if (EmployerOf(name, driver) is not { } unit || !HasSlot(unit, slotId)) return Misfit("DriverUnstallAndRemove");
        body.Add("driverRemove", driver.ToJsonObject(unit.id));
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

    private static bool HasSlot(DataGenericUnitEx unit, int slotId) => slotId >= 0 && slotId < unit.driverInstall.Count;

    private static Json SlotRecord(DataGenericUnitEx unit, int slotId) =>
        new() { { "unitId", unit.id }, { "driverSlotId", slotId }, { "oldDriverId", unit.driverInstall[slotId] } };

    public void AS_BlueprintAdd(string name, int count, Json body)
    {
        if (count < 1 || Get(name) is not { } unit) return;
        body.RecordAmount("blueprintAdds", BlueprintRecord(unit, count));
        unit.blueprint += count;
    }

    public bool ASRollback_BlueprintAdd(string name, int count) => AS_BlueprintCost(name, count, new Json());

    public bool AS_BlueprintCost(string name, int count, Json body)
    {
        if (count < 1) return true;
        if (Get(name) is not { } unit || unit.blueprint < count) return Misfit("BlueprintCost");
        body.RecordAmount("blueprintCosts", BlueprintRecord(unit, count));
        unit.blueprint -= count;
        return true;
    }

    public bool AS_Unlock(string name, Json body)
    {
        if (Get(name) is not { isUnlock: false } unit) return Misfit("Unlock");
        unit.level = 1;
        body.Add("unitId", unit.id);
        QXWorldData.Call_QXWorldData2_OnGenericUnitAdd(unit);
        return true;
    }

    /// <summary>Locks a unit and hands out its blueprints, so that the player can learn to unlock it.</summary>
    public bool AS_TutorialSet(string name, Json body)
    {
        if (Get(name) is not { } unit) return false;
        unit.level = 0;
        unit.blueprint = tutorialBlueprints;
        body.Add("unitId", unit.id);
        return true;
    }

    public bool AS_LevelUp(string name, int levelAdd, Json body)
    {
        if (LevelUp(name, levelAdd) is not { } record) return Misfit("LevelUp");
        body.Add("unitLevelUp", record);
        QXWorldData.Call_QXWorldData2_OnGenericUnitLevelUp([dict[name]], [levelAdd]);
        return true;
    }

    /// <summary>Stops at the first unit that can't be raised; those before it stay raised.</summary>
    public bool AS_LevelUp(List<UnitLevelUp> levelUps, Json body)
    {
        if (levelUps.Count == 0) return Refused.Because("DataGenericUnitList.LevelUp: unitLevelUps.Count == 0");
        var records = body.Records("unitLevelUps");
        var steps = levelUps.FindAll(step => step.levelAdd > 0);
        foreach (var step in steps)
        {
            if (LevelUp(step.name, step.levelAdd) is not { } record) return Misfit("LevelUp");
            records.Add(record);
        }
        QXWorldData.Call_QXWorldData2_OnGenericUnitLevelUp(
            [.. steps.Select(step => dict[step.name])], [.. steps.Select(step => step.levelAdd)]);
        return true;
    }

    private static Json BlueprintRecord(DataGenericUnitEx unit, int count) =>
        new() { { "id", unit.id }, { "name", unit.name }, { "old", unit.blueprint }, { "amount", count } };

    /// <returns>The change record; null when the unit can't rise so far.</returns>
    private Json? LevelUp(string name, int levelAdd)
    {
        if (Get(name) is not { } unit || unit.level + levelAdd > ConfigCommon._.GenericUnitMaxLevel) return null;
        var record = new Json { { "id", unit.id }, { "oldLevel", unit.level }, { "levelAdd", levelAdd } };
        unit.level += levelAdd;
        return record;
    }

    private static bool Misfit(string operation) => Refused.Misfit($"DataGenericUnitList.{operation}");

    /// <summary>One step of a plan to raise units; the cost is for whoever makes the plan.</summary>
    public record struct UnitLevelUp(string name, int levelAdd, int moneyCost = 0);
}
