namespace Game;

/// <summary>Lets the hull heal by itself, also while skills are forbidden.</summary>
public sealed class SkillAlienArmor : BuffKeepingSkill
{
    protected override void OnNew()
    {
        mode = SkillMode.Passive;
        forbidAvoid = true;
    }

    protected override Buff? GiveBuff() => Buff.CreateAndAdd<BuffRestoreHp>(unit, this, "AlienArmor", BuffGetMode.SkillPassive);
}
