namespace Game;

/// <summary>The predefined units in use by a participant.</summary>
public partial class DataPrefabUnitList
{
    public DataPrefabUnit? Get(string name) => throw new NotImplementedException();
    public DataPrefabUnit? GetOrCreate(PlayerData player, string name, int level, int star) => throw new NotImplementedException();
    public void Clear() => throw new NotImplementedException();
}
