namespace Game;

/// <summary>In which pool of a generated battle a unit is by the class of its hull.</summary>
public static class UnitTypeNumber
{
    public static int Get(DefenceType dt) => dt is >= DefenceType.Middle and <= DefenceType.Super ? dt - DefenceType.Light : 0;
}
