namespace Game;

/// <summary>What a ship's hull is good at.</summary>
public class AssembleUnitInfo_DescText : AssembleUnitText
{
    protected override string TextOf(AssembleUnit unit) => QX2GenericSource.AssembleUnitSubMarkTextDesc(unit.rootPart!.dataPart!.name);
}
