/*
 * Takes a characteristic whole, or as a type with a bare value. Factor has the second form and
 * returns its result, so it has no Characteristic at hand to change.
 */
namespace Game;

/// <summary>How the values of the characteristic types are rounded and printed.</summary>
public static class CharTypeValueHelper
{
    public static string Format(Characteristic c) => throw new NotImplementedException();
    public static string Format(CharType type, float value) => throw new NotImplementedException();
    public static bool IsNumber(Characteristic c) => throw new NotImplementedException();
    public static bool HasLevelOrStarUp(Characteristic c) => throw new NotImplementedException();
    public static float Factor(CharType type, float value, float factor) => throw new NotImplementedException();
}
