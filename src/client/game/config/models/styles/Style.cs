namespace Game;

/// <summary>The art styles of the factions.</summary>
public enum Style
{
    Human, Alien,
}
