namespace Game;

/// <summary>Puts a debuff on whatever its part damages.</summary>
public sealed class SkillAttackPassiveDebuff : BuffKeepingSkill
{
    [Param("holderBuff")] public string buffTypeName = "DamageDebuffHolder";
    [Param("debuff")] public string debuffName = "";

    protected override Buff? GiveBuff() => Buff.CreateAndAdd(unit, this, buffTypeName, BuffGetMode.SkillPassive);
}
