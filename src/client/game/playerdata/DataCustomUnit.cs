namespace Game;

/// <summary>A unit that the player has designed.</summary>
public partial class DataCustomUnit : DataAssembleUnit
{
    public int id;
    public string nickName = "";
}
