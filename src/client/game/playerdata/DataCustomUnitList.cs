namespace Game;

/// <summary>The units that a player has designed.</summary>
public partial class DataCustomUnitList
{
    public DataCustomUnit? Get(int id, bool logIfNotFound = true) => throw new NotImplementedException();
}
