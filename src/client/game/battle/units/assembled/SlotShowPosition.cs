namespace Game;

/// <summary>Where the unit editor lists a slot.</summary>
public enum SlotShowPosition
{
    Left, Right, TopLeft, TopRight, Bottom, Inside,
}
