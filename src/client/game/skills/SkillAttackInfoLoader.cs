namespace Game;

/// <summary>Builds the attack record of a skill.</summary>
public static partial class SkillAttackInfoLoader
{
    public static AttackInfo LoadAttackInfo(Skill skill) => CreateAttackInfo(skill);
    public static AttackInfo CreateAttackInfo(Skill skill) => throw new NotImplementedException();
}
