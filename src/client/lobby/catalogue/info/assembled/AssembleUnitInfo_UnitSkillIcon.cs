namespace Game;

/// <summary>A skill of a ship that is built from parts.</summary>
public class AssembleUnitInfo_UnitSkillIcon : UnitSkillIcon
{
    protected override void OnCreate() => OnClick(() => ExplainAbove(skillInfoStr));
}
