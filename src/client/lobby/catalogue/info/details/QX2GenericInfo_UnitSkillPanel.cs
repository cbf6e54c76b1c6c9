namespace Game;

/// <summary>The skills of a standard unit, a turret or the base.</summary>
public class QX2GenericInfo_UnitSkillPanel : UnitSkillPanel
{
    public void MC_Show(QX2GenericSource source) => Show(source.isSimple ? source.unit : null);
}
