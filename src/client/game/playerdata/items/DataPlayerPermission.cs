namespace Game;

/// <summary>One permission with its value; below 1 the player doesn't have it.</summary>
public class DataPlayerPermission
{
    public int id, amount;
    public string name = "";
}
