namespace Game;

/// <summary>Puts a debuff on whoever damages its unit; its holder buff decides which layer counts.</summary>
public sealed class SkillOnDamagePassiveDebuff : BuffKeepingSkill
{
    [Param("holderBuff")] public string buffTypeName = "OnDamageByDebuffHolder";
    [Param("debuff")] public string debuffName = "";

    protected override Buff? GiveBuff() => Buff.CreateAndAdd(unit, this, buffTypeName, BuffGetMode.SkillPassive);
}
