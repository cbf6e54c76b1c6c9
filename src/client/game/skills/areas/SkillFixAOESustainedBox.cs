namespace Game;

/// <summary>A strip of damage in front of its unit.</summary>
public sealed class SkillFixAOESustainedBox : SustainedAreaSkill<FixAOESustainedBox>
{
    [Attr("width")] public int width;

    protected override void StartZone() => fixAOE.Attack(attackInfo, duration, width);
}
