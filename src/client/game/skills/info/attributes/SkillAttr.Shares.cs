using Table = System.Collections.Generic.Dictionary<string, float>;

namespace Game;

/// <content>Where each value comes from. Only a load in detail has these tables; what ends with 1 is the growth of a single step.</content>
public sealed partial class SkillAttr
{
    public Table? attrBase1, attrLevelUp1, attrStarUp1, attrLevelUp, attrStarUp;

    /// <summary>From the unit: its stat points, the power that it has left, and its summary attributes.</summary>
    public Table? attrSP, attrPowerLeft, attrSA;

    /// <summary>From characteristics: all that they give, and what of it is their percentage.</summary>
    public Table? attrChar, attrCharNormal;

    public Table? attrSpecialUp1, attrSpecialAddPercent, attrSpecial;

    public float GetBase1(string name) => Share(attrBase1, name);
    public float GetLevelUp1(string name) => Share(attrLevelUp1, name);
    public float GetStarUp1(string name) => Share(attrStarUp1, name);
    public float GetLevelUp(string name) => Share(attrLevelUp, name);
    public float GetStarUp(string name) => Share(attrStarUp, name);
    public float GetSP(string name) => Share(attrSP, name);
    public float GetChar(string name) => Share(attrChar, name);
    public float GetCharNormal(string name) => Share(attrCharNormal, name);
    public float GetPowerLeft(string name) => Share(attrPowerLeft, name);
    public float GetSA(string name) => Share(attrSA, name);
    public float GetSpecialUp1(string name) => Share(attrSpecialUp1, name);
    public float GetSpecialAddPercent(string name) => Share(attrSpecialAddPercent, name);
    public float GetSpecial(string name) => Share(attrSpecial, name);

    private static float Share(Table? table, string name) => table?.GetValueOrDefault(name) ?? 0;

    public void Clear()
    {
        ReadOnlySpan<Table?> tables =
        [
            attr, attrBase, attrLimit, attrBase1, attrLevelUp1, attrStarUp1, attrLevelUp, attrStarUp, attrSP,
            attrPowerLeft, attrSA, attrChar, attrCharNormal, attrSpecialUp1, attrSpecialAddPercent, attrSpecial,
        ];
        foreach (var table in tables) table?.Clear();
    }

    private void CreateShares()
    {
        attrBase1 = [];
        attrLevelUp1 = [];
        attrStarUp1 = [];
        attrLevelUp = [];
        attrStarUp = [];
        attrSP = [];
        attrPowerLeft = [];
        attrSA = [];
        attrChar = [];
        attrCharNormal = [];
        attrSpecialUp1 = [];
        attrSpecialAddPercent = [];
        attrSpecial = [];
    }
}
