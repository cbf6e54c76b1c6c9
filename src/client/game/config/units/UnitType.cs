namespace Game;

/// <summary>What a unit is; attacks and skills can leave some of these out.</summary>
[Flags]
public enum UnitType
{
    _None = 0,
    Ship = 2,
    SuperShip = 4,
    Building = 8,
    Base = 16,
}
