namespace Game;

/// <summary>How much the view of a part tells.</summary>
public enum PartViewInfoShowMode
{
    Simple, All, Infor,
}
