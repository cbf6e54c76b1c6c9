/*
 * Keeps the player's choice of units, custom units, turret and skill in step with the server. Read
 * replaces the choice with the server's data, and Check repairs it against the unit lists. The
 * setters change one place and raise the dirty mark, which LazyPush looks at and DP_Save lowers
 * once it has written the choice out. Both slot lists start empty, so Read or Check must run
 * before a slot is used.
 */
namespace Game;

/// <summary>The fleet that a player takes into standard battles.</summary>
public class DataFleetInUse() : DataMirror(dataTarget), IFleet
{
    public const string dataTarget = "fleetInUse";

    private const int unitSlots = 4;
    private const int customUnitSlots = 3;

    /// <summary>By slot; an empty one holds no name, or the id 0.</summary>
    public List<string> units = [];

    public List<int> customUnits = [];
    public string turret = "";
    public string skill = "";

    /// <summary>The fleet has changed since the server last heard of it.</summary>
    public bool dirty
    {
        get;
        set
        {
            field = value;
            // Lowering the mark notes nothing; raising it notes an edit each time, even if it was
            // already up.
            if (value) UnsentEdits.Note();
        }
    }

    protected override void Read(Json data)
    {
        units.Clear();
        customUnits.Clear();
        FillUp();
        // A shorter list leaves the later slots free: one name fills slot 0, and slots 1 to 3 stay
        // "". More entries than slots would throw.
        foreach (var (slot, name) in data.Texts("units").Index()) units[slot] = name;
        foreach (var (slot, id) in data.Ints("customUnits").Index()) customUnits[slot] = id;
        turret = data.Text("turret");
        skill = data.Text("skill");
        dirty = false;
    }

    /// <summary>
    /// Only adds what is missing, so slots that are already filled keep their values.
    /// </summary>
    private void FillUp()
    {
        while (units.Count < unitSlots) units.Add("");
        while (customUnits.Count < customUnitSlots) customUnits.Add(0);
    }

    public DataGenericUnitEx? GetUnit(DataGenericUnitList unitList, int slot) => unitList.Get(units[slot]);
    public DataGenericUnitEx? GetTurret(DataGenericUnitList unitList) => unitList.Get(turret);
    public DataGenericUnitEx? GetSkill(DataGenericUnitList unitList) => unitList.Get(skill);

    /// <summary>The units in their slots, then the turret and the skill.</summary>
    public List<string> GetUnitNames() => [.. units.Append(turret).Append(skill).Where(name => name != "")];

    /// <summary>
    /// Names that the list can't find are dropped, so the result may be shorter than the names and
    /// its positions are not slots.
    /// </summary>
    public List<int> GetUnitIds(DataGenericUnitList unitList) =>
        [.. GetUnitNames().Select(unitList.Get).OfType<DataGenericUnitEx>().Select(unit => unit.id)];
    public List<int> GetCustomUnitIds() => customUnits.FindAll(id => id != 0);
    public List<int> GetCustomUnitPartIds() => QXWorldData.customUnits.PartIdsOf(GetCustomUnitIds());

    /// <summary>
    /// Writes the whole choice, not just what changed, so one body covers several edits. A later
    /// edit raises the mark again.
    /// </summary>
    public void DP_Save(Json body)
    {
        body.Set(dataTarget,
            new Json { { "units", units.ToJson() }, { "customUnits", customUnits.ToJson() }, { "turret", turret }, { "skill", skill } });
        dirty = false;
    }

    public void LazyPush()
    {
        if (dirty) DataAPI.FleetInUse_Push();
    }

    public void SetUnitInUse(string name, int slot)
    {
        units[slot] = name;
        dirty = true;
    }

    public void SetCustomUnitInUse(int id, int slot)
    {
        customUnits[slot] = id;
        dirty = true;
    }

    public void SetTurretInUse(string name)
    {
        turret = name;
        dirty = true;
    }

    public void SetSkillInUse(string name)
    {
        skill = name;
        dirty = true;
    }

    /// <summary>
    /// An empty name counts as in use while a slot is free.
    /// </summary>
    public bool IsUnitInUse(string name) => units.Contains(name);
    public bool IsCustomUnitInUse(int id) => customUnits.Contains(id);
    public bool IsTurretInUse(string name) => turret == name;
    public bool IsSkillInUse(string name) => skill == name;

    /// <summary>Takes out what the player doesn't own, and finds him another turret and skill.</summary>
    public void Check(DataGenericUnitList unitList, bool saveData)
    {
        FillUp();
        Replace(ref turret, unitList, GenericType.Turret, saveData);
        Replace(ref skill, unitList, GenericType.BaseSkill, saveData);
        for (var slot = 0; slot < units.Count; slot++)
        {
            if (units[slot] == "" || unitList.Has(units[slot])) continue;
            units[slot] = "";
            // With saveData false an earlier mark stays up, so an unsent edit is not forgotten.
            dirty |= saveData;
        }
        for (var slot = 0; slot < customUnits.Count; slot++)
            if (customUnits[slot] > 0 && !QXWorldData.customUnits.Has(customUnits[slot])) SetCustomUnitInUse(0, slot);
    }

    private void Replace(ref string inUse, DataGenericUnitList unitList, GenericType type, bool saveData)
    {
        if (unitList.Has(inUse)) return;
        // Takes the last unlocked unit of the type in list order; if there is none, the old name
        // stays.
        inUse = unitList.allUnits.LastOrDefault(unit => unit.isUnlock && unit.research?.genericType == type)?.name ?? inUse;
        dirty |= saveData;
    }
}
