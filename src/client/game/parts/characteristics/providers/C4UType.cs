namespace Game;

/// <summary>For whom a unit collects creation gains: the units it creates, or all of its player.</summary>
public enum C4UType
{
    Create, All, Target,
}
