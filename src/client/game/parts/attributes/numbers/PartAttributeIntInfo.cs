namespace Game;

/// <summary>A whole number to whose base the unit's info element adds a value.</summary>
public class PartAttributeIntInfo(string name, string descKey, int limit) : PartAttributeInt(name, descKey, limit)
{
    public int info;

    public override int baseIncludeSub => base_ + sub + info;
}
