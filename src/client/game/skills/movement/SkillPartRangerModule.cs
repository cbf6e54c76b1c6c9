namespace Game;

/// <summary>Lets an assembled unit sprint until its first shot.</summary>
public sealed class SkillPartRangerModule : Skill
{
    protected override void OnNew()
    {
        mode = SkillMode.Passive;
        forbidAvoid = true;
    }

    protected override void OnStartCast() => Buff.CreateAndAdd<BuffRangerModule>(unit, this, "RangerModule", BuffGetMode.SkillPassive);
}
