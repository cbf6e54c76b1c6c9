namespace Game;

/// <summary>The movement classes of hulls; each has its controller.</summary>
public enum MoveType
{
    Heavy, Middle, Light, Mini, Fixed, Special, Super, NoBlock, Assemble, SimpleBossNoTurn, SimpleBossFlagTurn,
}
