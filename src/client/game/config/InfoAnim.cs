namespace Game;

/// <summary>One animation of a model.</summary>
public partial class InfoAnim
{
    public string name = "";
}
