namespace Game;

/// <summary>A fan of damage in front of its unit.</summary>
public sealed class SkillFixAOESustainedAngle : SustainedAreaSkill<FixAOESustainedAngle>
{
    [Attr("attackArc")] public int attackArc;

    protected override void StartZone() => fixAOE.Attack(attackInfo, duration, attackArc);
}
