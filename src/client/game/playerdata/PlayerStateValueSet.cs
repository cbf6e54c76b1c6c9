namespace Game;

/// <summary>A new number for a state, a new text, or both.</summary>
public class PlayerStateValueSet(string name = "")
{
    public string name = name;
    public bool setInt, setStr;
    public int valueInt;
    public string valueStr = "";

    public bool needSet => setInt || setStr;
}
