namespace Game;

/// <summary>How long a base skill takes to come back.</summary>
public class QX2GenericInfo_BaseSkillCooldownText : BaseSkillText
{
    protected override string TextOf(SkillInfo skill) => skill.ToCDText(showLabel, "");
}
