namespace Game;

/// <summary>The currencies of a player.</summary>
public enum AccountType
{
    Money, Bill, ProductPoint, Crystal,
}
