namespace Game;

/// <summary>What happens behind a line of a conversation.</summary>
public enum BgEffect
{
    Null, Lightning, MoveShock,
}
