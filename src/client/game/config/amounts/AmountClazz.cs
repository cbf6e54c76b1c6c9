namespace Game;

/// <summary>What an amount is an amount of.</summary>
public enum AmountClazz
{
    Account, Blueprint, PlayerItem, PlayerCollection, TopUpPoint,
}
