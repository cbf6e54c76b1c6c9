namespace Game;

/// <summary>An amount of one item.</summary>
public record struct PlayerItemChange(string name, int amount)
{
    public static PlayerItemChange None => new("", 0);

    public readonly bool isNone => amount < 1 || string.IsNullOrEmpty(name);
}
