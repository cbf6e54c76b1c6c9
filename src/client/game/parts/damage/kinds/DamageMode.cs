namespace Game;

/// <summary>Whether an attack deals single hits or sustained damage in ticks.</summary>
public enum DamageMode
{
    Normal, DPC,
}
