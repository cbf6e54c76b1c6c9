namespace Game;

/// <summary>An amount of one permission.</summary>
public class PlayerPermissionValue(string name = "", int amount = 0) : StandingValue(name, amount)
{
    public static PlayerPermissionValue None => new();
}
