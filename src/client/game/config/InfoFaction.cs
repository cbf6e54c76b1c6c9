namespace Game;

/// <summary>A faction with its colours and its art style.</summary>
public partial class InfoFaction
{
    public int faction;
    public Style style;
    public Color mainColor;
    public Color focusColor;
}
