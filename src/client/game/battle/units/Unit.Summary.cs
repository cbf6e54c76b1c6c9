namespace Game;

public abstract partial class Unit
{
    /// <summary>Writes hull, shield and engine into the summary that skills grow with.</summary>
    protected void SummarizeHull()
    {
        summaryAttr[(int)UnitSummaryAttrType.ShieldHp] = shield == null ? 0 : shield.hp;
        // The defence shows the regeneration too; skills are balanced for that.
        summaryAttr[(int)UnitSummaryAttrType.ShieldRps] = summaryAttr[(int)UnitSummaryAttrType.ShieldDefence] = shield == null
            ? 0
            : shield.rps;
        summaryAttr[(int)UnitSummaryAttrType.Hp] = hp;
        summaryAttr[(int)UnitSummaryAttrType.Defence] = defence;
        summaryAttr[(int)UnitSummaryAttrType.MoveSpeed] = engine.moveSpeed;
        summaryAttr[(int)UnitSummaryAttrType.PowerSupply] = powerSupply;
    }
}
