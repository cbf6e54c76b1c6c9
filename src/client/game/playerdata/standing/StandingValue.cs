namespace Game;

/// <summary>An amount of a standing, as it is granted or asked for.</summary>
public abstract class StandingValue(string name, int amount)
{
    public string name = name;
    public int amount = amount;
}
