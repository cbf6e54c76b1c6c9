namespace Game;

/// <summary>The power that a ship uses, and the power that it has.</summary>
public class AssembleUnitInfo_Power : AssembleUnitText
{
    protected override string TextOf(AssembleUnit unit) => $"{unit.curPowerUsed}/{unit.powerSupply}";
}
