namespace Game;

/// <summary>A generic unit as a player owns it, with its pilots.</summary>
public class DataGenericUnitEx : DataGenericUnit
{
    public int id;

    /// <summary>By slot: the pilot in it, 0 for none, and the level of the slot, 0 while it is locked.</summary>
    public readonly List<int> driverInstall = [];

    public readonly List<int> slotLevel = [];
    public readonly Dictionary<int, DataDriver> drivers = [];

    /// <summary>The pilots by id; place 0 and those of free ids hold nothing.</summary>
    public readonly List<DataDriver?> driverList = [null];

    /// <summary>How many blueprints the player has collected for it.</summary>
    public int blueprint;

    public readonly PlayerType playerType;

    /// <summary>The score when it was last worked out.</summary>
    public int scoreCache = -1;

    /// <summary>For scripts: the score that the server last heard, and whether it has to hear it again.</summary>
    public int scoreRemote = -1;

    public bool dirtyScore;

    public DataGenericUnitEx(PlayerType playerType) => this.playerType = playerType;

    public DataGenericUnitEx(Json record, PlayerType playerType) : this(playerType)
    {
        id = record.Int("id");
        name = record.Text(UnitField.name);
        level = record.Int(UnitField.level);
        star = record.Int(UnitField.stars);
        blueprint = record.Int(UnitField.blueprints);
        driverInstall.AddRange(record.Ints(UnitField.slotDrivers));
        slotLevel.AddRange(record.Ints(UnitField.slotLevels));
        foreach (var driver in record.Items(UnitField.drivers).Select(driver => new DataDriver(driver)))
        {
            if (InfoDriver.Has(driver.name)) Place(driver);
            else KestLog.Error($"A driver is not defined: {driver.name}");
        }
        RepairSlots();
    }

    /// <summary>Adds the slots that the record lacks, and empties those that are locked or whose pilot has gone.</summary>
    private void RepairSlots()
    {
        var slots = Math.Max(ConfigDriver._.InstallSlotCount, driverInstall.Count);
        while (driverInstall.Count < slots) driverInstall.Add(0);
        while (slotLevel.Count < slots) slotLevel.Add(0);
        for (var slot = 0; slot < driverInstall.Count; slot++)
            if (slotLevel[slot] < 1 || !drivers.ContainsKey(driverInstall[slot])) driverInstall[slot] = 0;
    }

    public bool isUnlock => level > 0;
    public InfoGenericUnitResearch? research => InfoGenericUnitResearch.Get(name);
    public bool isReadyForUnlock => !isUnlock && research is { } needed && blueprint >= needed.unlockCount;

    /// <summary>How many blueprints of those that are needed there are.</summary>
    public string researchProgress => isUnlock ? KestLocalization.GetUI("ResearchComplete") : $"{blueprint}/{research?.unlockCount}";

    public DataDriver? GetDriverSlotInstall(int slot) =>
        driverInstall[slot] < 1 || slotLevel[slot] < 1 ? null : drivers.GetValueOrDefault(driverInstall[slot]);

    public bool IsDriverSlotUnLock(int slot) => slotLevel[slot] > 0;
    public bool IsDriverSlotEmpty(int slot) => driverInstall[slot] == 0;

    public DataDriver GetDriver(int driverId) => drivers[driverId];

    /// <summary>Gives a new pilot his id: the highest one that has become free, else the next.</summary>
    public void AddInList(DataDriver driver)
    {
        driver.id = driverList.FreeId();
        Place(driver);
    }

    /// <returns>False for a pilot who isn't here.</returns>
    public bool Remove(DataDriver driver)
    {
        if (driver.id < 1 || !drivers.Remove(driver.id)) return false;
        driverList[driver.id] = null;
        driver.id = 0;
        return true;
    }

    private void Place(DataDriver driver)
    {
        drivers.Add(driver.id, driver);
        driverList.Put(driver.id, driver);
    }

    /// <summary>The pilots at work, each with what the level of his slot makes of him.</summary>
    public IEnumerable<(DataDriver driver, float factor)> InstalledDrivers()
    {
        for (var slot = 0; slot < driverInstall.Count; slot++)
            if (GetDriverSlotInstall(slot) is { } driver)
                yield return (driver, ConfigDriver._.SlotLevelUpAttrAdd * (slotLevel[slot] - 1) + 1);
    }

    public override int GetScore()
    {
        var growth = (ConfigPartGrowth._.StarUpAddFactor * star + (level - 1)) * ConfigGenericUnit._.ScoreLevelAddRate + 1;
        var driverPercent = InstalledDrivers().Sum(installed => installed.driver.scoreAddPercent * installed.factor);
        return scoreCache = Numbers.Truncate(MathF.Ceiling(ScoreBase() * growth * (driverPercent / 100 + 1)));
    }

    private float ScoreBase()
    {
        var table = ConfigGenericUnit._;
        if (playerType != PlayerType.Computer) return table.ScoreUnitBase;
        if (QXUtils.IsBoss(name)) return table.ScoreComputerBossBase;
        return QXUtils.IsElite(name) ? table.ScoreComputerEliteBase : table.ScoreComputerUnitBase;
    }

    /// <summary>Whether the record says the same; if not, the message shows both and where they part.</summary>
    public bool CheckData(Json record, out string message)
    {
        var isSameUnit = name == record.Text(UnitField.name) && level == record.Int(UnitField.level)
            && star == record.Int(UnitField.stars) && blueprint == record.Int(UnitField.blueprints);
        var reason = isSameUnit ? SlotDifference(record.Ints(UnitField.slotLevels)) ?? DriverDifference(record.Field(UnitField.drivers)) : "";
        message = reason is null ? "" : _CheckDataMsg(record) + reason;
        return reason is null;
    }

    public string _CheckDataMsg(Json record)
    {
        var slots = slotLevel.Select((level, slot) => $"slotLevel.{slot}={level}&");
        var pilots = driverList.OfType<DataDriver>().Select(driver => $"driver.{driver.id}={driver.ToJsonObject()}&");
        var unit = $"name={name}&level={level}&star={star}&blueprint={blueprint}&";
        return $"[check]: {record}\n[local]: {unit}{string.Concat(slots.Concat(pilots))}";
    }

    private string? SlotDifference(List<int> levels)
    {
        while (levels.Count < ConfigDriver._.InstallSlotCount) levels.Add(0);
        if (levels.Count != slotLevel.Count) return "slotLevel.Count != slotLevelCheck.Count";
        for (var slot = 0; slot < levels.Count; slot++)
            if (levels[slot] != slotLevel[slot]) return $"slotLevel.{slot} not match";
        return null;
    }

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
