namespace Game;

/// <summary>The battle that the player wants.</summary>
public class BattleEnterInfo
{
    /// <summary>The mission.</summary>
    public int id;

    /// <summary>0 normal, 1 hard, 2 crazy.</summary>
    public int diffcult;

    public string mode = "";
}
