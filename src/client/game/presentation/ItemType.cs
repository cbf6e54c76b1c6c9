namespace Game;

/// <summary>What can be picked up on a battle field.</summary>
public enum ItemType
{
    Part, Money, Bill,
}
