namespace Game;

/// <summary>One visual effect of a model, a skin, a bullet or a skill.</summary>
public partial class InfoEffect
{
    public string name = "";
}
