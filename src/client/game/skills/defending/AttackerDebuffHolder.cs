namespace Game;

/// <summary>Base of buffs that hand the debuff of their skill to attackers.</summary>
public abstract class AttackerDebuffHolder : Buff
{
    protected override void OnNew() => attackByEffect = true;

    protected void Punish(Unit? attacker)
    {
        // A shot may land after its ship has gone back to the pool.
        if (isValidAndWork && attacker != null && attacker.isAlive && srcSkill is SkillOnDamagePassiveDebuff skill)
            CreateAndAdd(attacker, skill, skill.debuffName, BuffGetMode.Normal);
    }
}
