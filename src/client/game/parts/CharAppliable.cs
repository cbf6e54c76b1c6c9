namespace Game;

/// <summary>The rule that tells which part can bear which characteristic.</summary>
public static class CharAppliable
{
    public static bool ApplyCheck(Part part, CharType c, string target) => throw new NotImplementedException();
    public static bool ApplyCheckSimpleUnit(Unit unit, CharType ch) => true;
}
