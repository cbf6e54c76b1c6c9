namespace Game;

/// <summary>What a unit costs in battles and how it behaves there.</summary>
public partial class QXUnitConfig
{
    public string name = "";
    public int buildPoint;

    /// <summary>Its cost in skill points.</summary>
    public int buildSkillPoint;

    public bool isBoss;

    /// <summary>The class of its AI.</summary>
    public string ai = nameof(QXUnitAI);

    /// <summary>Its roles in a fleet.</summary>
    public QXUnitPosition position;

    public QXUnitPosition position2;
    public float strength = 1;

    /// <summary>How many a player can have in one battle.</summary>
    public int limitCount;

    public string mainPosition = "";
}
