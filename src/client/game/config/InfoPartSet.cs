namespace Game;

/// <summary>A part set and what it grants by the number of its parts.</summary>
public partial class InfoPartSet
{
    public string name = "";
    public int totalCount;
}
