namespace Game;

/// <summary>The generic units of a participant: ships, turrets and base skills.</summary>
public partial class DataGenericUnitList(PlayerType playerType) : DataList<DataGenericUnitEx>(dataTarget)
{
    public const string dataTarget = "genericUnits";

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
}
