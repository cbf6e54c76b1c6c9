namespace Game;

/// <summary>On which parts a characteristic acts.</summary>
public enum CharScope
{
    Self,

    /// <summary>Copied to every other part of the unit that can bear it.</summary>
    Global,

    DirectedChild,
}
