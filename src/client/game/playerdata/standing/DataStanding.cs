namespace Game;

/// <summary>A named value of the player that opens things to him and is never used up.</summary>
public abstract class DataStanding
{
    public int id, amount;
    public string name = "";
}
