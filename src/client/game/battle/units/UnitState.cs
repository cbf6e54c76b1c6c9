namespace Game;

/// <summary>The life states of a unit.</summary>
public enum UnitState
{
    /// <summary>Made or taken from the pool, not yet fighting.</summary>
    Borning,

    Valid,
    Dying,

    /// <summary>In the pool, or about to be destroyed.</summary>
    Free,
}
