namespace Game;

/// <summary>What a base skill does.</summary>
public class QX2GenericInfo_BaseSkillDescText : BaseSkillText
{
    protected override string TextOf(SkillInfo skill) => Describe(skill, showName: false);
}
