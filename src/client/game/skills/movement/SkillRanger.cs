namespace Game;

/// <summary>Lets its ship sprint and dodge until its first shot.</summary>
public sealed class SkillRanger : Skill
{
    protected override void OnNew()
    {
        mode = SkillMode.Passive;
        forbidAvoid = true;
    }

    protected override void OnStartCast() => Buff.CreateAndAdd<BuffRanger>(unit, this, "Ranger", BuffGetMode.SkillPassive);
}
