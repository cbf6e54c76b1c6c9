namespace Game;

/// <summary>How far the player has come in the endless mode.</summary>
public partial class QXEndlessData
{
    /// <summary>The battle that comes next.</summary>
    public QXMissionList.Mission mission = new();

    public int levelId;

    /// <summary>Stand-in: is to repair the saved level before each battle.</summary>
    public void FixData() { }
}
