namespace Game;

/// <summary>A generic unit as a player owns it.</summary>
public partial class DataGenericUnitEx(PlayerType playerType) : DataGenericUnit
{
    public readonly PlayerType playerType = playerType;

    public int score => throw new NotImplementedException();
}
