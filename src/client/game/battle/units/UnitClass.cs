namespace Game;

/// <summary>From what a unit is built.</summary>
public enum UnitClass
{
    Simple, Custom, Prefab, Empty,
}
