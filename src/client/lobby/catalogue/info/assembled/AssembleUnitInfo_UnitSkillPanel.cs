namespace Game;

/// <summary>The skills of a ship that is built from parts.</summary>
public class AssembleUnitInfo_UnitSkillPanel : UnitSkillPanel
{
    public void MC_Show(AssembleUnit unit) => Show(unit);
}
