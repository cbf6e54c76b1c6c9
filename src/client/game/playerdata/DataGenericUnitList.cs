/*
 * Holds the units of one participant in two dictionaries, one by name and one by id, which must
 * contain the same units. FillData replaces both from a reply, while AddInList puts in a single
 * unit; both go through the private Add so that the two stay in step. The queries read the name
 * index, and SetGlobal passes the effects of installed pilots on to the shared characteristics.
 */
namespace Game;

/// <summary>The generic units of a participant: ships, turrets and base skills.</summary>
public class DataGenericUnitList(PlayerType playerType)
{
    private const string dataTarget = "genericUnits";

    public readonly PlayerType playerType = playerType;
    private readonly Dictionary<string, DataGenericUnitEx> dict = [];
    private readonly Dictionary<int, DataGenericUnitEx> idDict = [];

    public bool init { get; private set; }
    public IReadOnlyCollection<DataGenericUnitEx> allUnits => dict.Values;

    public DataGenericUnitEx? Get(string name) => dict.GetValueOrDefault(name);

    /// <summary>Whether the player owns it.</summary>
    public bool Has(string name) => Get(name) is { isUnlock: true };

    /// <summary>Adds a unit that isn't there yet.</summary>
    public void AddInList(DataGenericUnitEx unit)
    {
        if (dict.ContainsKey(unit.name)) return;
        // A unit without an id gets the lowest free one from 1 up: with 1, 2 and 4 taken it
        // becomes 3.
        if (unit.id < 1)
            for (unit.id = 1; idDict.ContainsKey(unit.id);) unit.id++;
        Add(unit);
    }

    private void Add(DataGenericUnitEx unit)
    {
        dict.Add(unit.name, unit);
        idDict.Add(unit.id, unit);
    }

    public void FillData(Json reply)
    {
        // A reply without the field leaves the units as they are; one with it replaces them all.
        if (!reply.Has(dataTarget)) return;
        dict.Clear();
        idDict.Clear();
        init |= reply.ReadEach(dataTarget, "DataGenericUnitList.FillData", record => Add(new DataGenericUnitEx(record, playerType)));
    }

    public bool HasReady() => allUnits.Any(unit => unit.isReadyForUnlock);
    public bool HasReady(GenericType type) => allUnits.Any(unit => unit.isReadyForUnlock && unit.research!.genericType == type);

    /// <summary>The levels that pilots add to a base skill.</summary>
    public int GetLevelUpAddForBaseSkill(string name) => Get(name)?.InstalledDrivers()
        .Where(installed => installed.driver.info.charType == CharType.CommonLevelAdd).Sum(installed => installed.driver.valueInt) ?? 0;

    /// <summary>Adds what pilots give to the units that they serve.</summary>
    public void SetGlobal(PlayerGlobalChars globalChars)
    {
        foreach (var unit in allUnits)
        {
            foreach (var (driver, factor) in unit.InstalledDrivers())
            {
                // Asked for inside the inner loop, so a unit without pilots requests no entry.
                var chars = globalChars.GetOrCreateUnitNameChars(unit.name);
                Add(chars, driver.info.charType, driver.value * factor);
                Add(chars, driver.info.charType2, driver.value2 * factor);
            }
        }
    }

    private static void Add(List<Characteristic> chars, CharType type, float value)
    {
        // A type of 0 or below adds nothing, so a pilot may have just one effect.
        if (type > 0) chars.Add(new Characteristic(DriverCharProvider.inst, type, value, CharScope.Global, DriverCharProvider.Remark(), -1, ""));
    }
}
