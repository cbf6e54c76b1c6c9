namespace Game;

/// <summary>An amount of one currency.</summary>
public record struct AccountChange(AccountType type, int amount)
{
    public static AccountChange None => default;

    public readonly bool isNone => amount < 1;
}
