namespace Game;

/// <summary>The commander of a player.</summary>
public partial class DataPlayerBase
{
    public string name = "";
    public string nickName = "";
    public int level;
    public int star;
}
