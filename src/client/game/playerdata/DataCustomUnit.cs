namespace Game;

/// <summary>A unit that the player has designed.</summary>
public partial class DataCustomUnit : DataAssembleUnit
{
    public int id;
    public string nickName = "";

    public int score => throw new NotImplementedException();

    /// <summary>Has the free stat points sent with the next push, as the next two have slots and name.</summary>
    public void DP_DirtySpAdd() => throw new NotImplementedException();

    public void DP_DirtySlot() => throw new NotImplementedException();
    public void DP_DirtyName() => throw new NotImplementedException();
}
