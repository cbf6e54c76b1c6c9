namespace Game;

/// <summary>One number and text that the server keeps for the client.</summary>
public class DataPlayerState
{
    public int id;
    public int valueInt;
    public string valueStr = "";
}
