namespace Game;

/// <summary>An amount of one renown.</summary>
public class PlayerRenownValue(string name = "", int amount = 0) : StandingValue(name, amount)
{
    public static PlayerRenownValue None => new();
}
