/*
 * Mirrors the designed units from the server's replies, by id in dict and in the order of the
 * records in unitIdList. FillData rebuilds both together, and LazyPush sends back what was changed
 * locally.
 */
namespace Game;

/// <summary>The units that a player has designed.</summary>
public class DataCustomUnitList(DataPartList parts)
{
    private const string dataTarget = "customUnits";

    private readonly Dictionary<int, DataCustomUnit> dict = [];
    private readonly List<int> unitIdList = [];

    public DataCustomUnitList() : this(new DataPartList()) { }

    public bool init { get; private set; }
    public IReadOnlyDictionary<int, DataCustomUnit> all => dict;
    public IReadOnlyList<int> ids => unitIdList;

    /// <summary>
    /// Stricter than Get, which also returns a unit that isn't valid.
    /// </summary>
    public bool Has(int id) => dict.GetValueOrDefault(id) is { isValid: true };

    public DataCustomUnit? Get(int id, bool logIfNotFound = true)
    {
        if (dict.TryGetValue(id, out var unit)) return unit;
        if (logIfNotFound) KestLog.Error($"DataCustomUnitList: unit not found:{id},allIds=[{string.Concat(unitIdList.Select(known => $"{known},"))}]");
        return null;
    }

    public void FillData(Json reply)
    {
        // A reply without this entry leaves the list as it is.
        if (!reply.Has(dataTarget)) return;
        // Every unit is built anew, so references taken earlier no longer belong to the list.
        dict.Clear();
        unitIdList.Clear();
        // Once true it stays true, whatever later replies bring.
        init |= reply.ReadEach(dataTarget, "DataCustomUnitList.FillData", record =>
        {
            var unit = new DataCustomUnit(parts, record);
            // Throws on an id that comes twice.
            dict.Add(unit.id, unit);
            unitIdList.Add(unit.id);
        });
    }

    /// <summary>Sends the units that have changed.</summary>
    public void LazyPush()
    {
        var changed = dict.Values.Where(unit => unit.dirtySubNickName || unit.dirtySubSlots || unit.dirtySubSpAdds).ToList();
        if (changed.Count > 0) DataAPI.CustomUnits_PushSub(changed);
    }
}
