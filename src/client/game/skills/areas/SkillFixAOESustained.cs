namespace Game;

/// <summary>A zone of damage all around its unit.</summary>
public sealed class SkillFixAOESustained : SustainedAreaSkill<FixAOESustained>
{
    protected override void StartZone() => fixAOE.Attack(attackInfo, duration);
}
