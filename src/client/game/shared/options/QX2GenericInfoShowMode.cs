namespace Game;

/// <summary>How much the view of a unit tells.</summary>
public enum QX2GenericInfoShowMode
{
    All, Infor,
}
