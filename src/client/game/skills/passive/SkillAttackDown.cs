namespace Game;

/// <summary>Holds the numbers of the debuff that the ion balls of its unit leave.</summary>
public sealed class SkillAttackDown : Skill
{
    protected override void OnNew() => mode = SkillMode.Passive;
    protected override void OnStartCast() { }
}
