namespace Game;

/// <summary>The levels that traits add to a ship's hull.</summary>
public class AssembleUnitInfo_LevelAdd : AssembleUnitText
{
    protected override string TextOf(AssembleUnit unit) => AttributeValueFmt.IntAddOnly(unit.rootPart!.levelAdd);
}
