namespace Game;

/// <summary>Makes the first shot of each life an ambush.</summary>
public sealed class SkillRogue : Skill
{
    protected override void OnNew()
    {
        mode = SkillMode.Passive;
        forbidAvoid = true;
    }

    protected override void OnStartCast() => Buff.CreateAndAdd<BuffRogue>(unit, this, "Rogue", BuffGetMode.SkillPassive);
}
