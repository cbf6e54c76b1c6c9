namespace Game;

/// <summary>A kind of shot, beam or area.</summary>
public partial class InfoBullet
{
    public string name = "";
    public KestXmlParam param = new();
}
