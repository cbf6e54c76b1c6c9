namespace Game;

/// <summary>The parts of a player.</summary>
public partial class DataPartList
{
    public DataPart? Get(int id) => throw new NotImplementedException();
    public void Clear() => throw new NotImplementedException();
}
