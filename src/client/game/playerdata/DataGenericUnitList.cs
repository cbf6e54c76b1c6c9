namespace Game;

/// <summary>The generic units of a participant.</summary>
public partial class DataGenericUnitList(PlayerType playerType)
{
    public readonly PlayerType playerType = playerType;

    public DataGenericUnitEx? Get(string name) => throw new NotImplementedException();
    public void AddInList(DataGenericUnitEx unit) => throw new NotImplementedException();

    /// <summary>Adds what owned units and their pilots give to all units.</summary>
    public void SetGlobal(PlayerGlobalChars globalChars) => throw new NotImplementedException();
}
