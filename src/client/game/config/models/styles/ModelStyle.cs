namespace Game;

/// <summary>What a model looks like for one art style.</summary>
public sealed class ModelStyle
{
    public InfoModel? infoModel;
    public Color color;
    public float scale = 1;
    public string skin = "";
}
