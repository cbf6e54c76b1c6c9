namespace Game;

/// <summary>How far the player has come with one task.</summary>
public class DataTaskRecord
{
    public string name = "";
    public int schedule;
    public int finishCount;
    public DataFields dataFields = [];
}
