namespace Game;

/// <summary>A skill of a standard unit.</summary>
public class QX2GenericInfo_UnitSkillIcon : UnitSkillIcon
{
    protected override void OnCreate() => OnClick(() => Explain(skillInfoStr, height: 1.1f));
}
