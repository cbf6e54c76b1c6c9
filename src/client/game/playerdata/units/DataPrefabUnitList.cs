namespace Game;

/// <summary>The predefined units in use by a participant; each design is built once.</summary>
public class DataPrefabUnitList
{
    private readonly Dictionary<string, DataPrefabUnit> dict = [];

    public DataPrefabUnit? Get(string name) => dict.GetValueOrDefault(name);
    public void AddInList(DataPrefabUnit unit) => dict.TryAdd(unit.prefabUnitName, unit);
    public void Clear() => dict.Clear();

    /// <summary>The design, made at the first call; later ones get it at the level and star of the first.</summary>
    public DataPrefabUnit? GetOrCreate(PlayerData player, string name, int level, int star) =>
        Get(name) ?? PrefabUnitDefine.CreateUnitAndParts(player, name, level, star);
}
