namespace Game;

/// <summary>The level of a ship's hull.</summary>
public class AssembleUnitInfo_Level : AssembleUnitText
{
    protected override string TextOf(AssembleUnit unit) => Labeled(KestLocalization.Get("Level"), unit.rootPart!.level);
}
