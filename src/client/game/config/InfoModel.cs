namespace Game;

/// <summary>What a model is made of and what it can play.</summary>
public partial class InfoModel
{
    public string name = "";
    public KestXmlParam param = new();
}
