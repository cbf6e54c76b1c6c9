namespace Game;

/// <summary>One part that a player owns.</summary>
public partial class DataPart
{
    public int id;
    public string name = "";
    public int quality;
    public int ilvl;
    public int level;
    public int star;
    public int potential;
    public List<string> affixIds = [];
}
