namespace Game;

/// <content>Its values as skills see them.</content>
public abstract partial class Unit
{
    /// <summary>Writes hull, shield and engine into the summary that skills grow with.</summary>
    protected void SummarizeHull()
    {
        summaryAttr[(int)UnitSummaryAttrType.ShieldHp] = shield == null ? 0 : shield.hp;
        var regeneration = shield == null ? 0 : shield.rps;
        summaryAttr[(int)UnitSummaryAttrType.ShieldRps] = regeneration;
        // The shield's defence holds the regeneration too; skills are balanced for that.
        summaryAttr[(int)UnitSummaryAttrType.ShieldDefence] = regeneration;
        summaryAttr[(int)UnitSummaryAttrType.Hp] = hp;
        summaryAttr[(int)UnitSummaryAttrType.Defence] = defence;
        summaryAttr[(int)UnitSummaryAttrType.MoveSpeed] = engine.moveSpeed;
        summaryAttr[(int)UnitSummaryAttrType.PowerSupply] = powerSupply;
    }
}
