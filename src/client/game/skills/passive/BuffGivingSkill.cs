namespace Game;

/// <summary>Base of skills that give their own unit one buff in each life, which does the rest.</summary>
public abstract class BuffGivingSkill<T>(string buffName) : Skill where T : Buff, new()
{
    protected override void OnNew()
    {
        mode = SkillMode.Passive;
        forbidAvoid = true;
    }

    protected override void OnStartCast() => Buff.CreateAndAdd<T>(unit, this, buffName, BuffGetMode.SkillPassive);
}
