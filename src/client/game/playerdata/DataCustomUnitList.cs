namespace Game;

/// <summary>The units that a player has designed.</summary>
public partial class DataCustomUnitList
{
    /// <summary>Has all changes sent some time later.</summary>
    public void LazyPush() => throw new NotImplementedException();

    public DataCustomUnit? Get(int id, bool logIfNotFound = true) => throw new NotImplementedException();
}
