namespace Game;

/// <summary>The roles of units in a fleet.</summary>
public enum QXUnitPosition
{
    Main, Tank, Carry, Speed, Support, Loner,
}
