namespace Game;

/// <summary>Base of buffs that turn the damage which their unit does into repairs of it.</summary>
public abstract class VampireBuff : AttackerBuff
{
    /// <summary>Only damage of this type counts; Normal stands for any.</summary>
    [Param("damageType")] public DamageType damageType;

    /// <summary>With "global" all damage of the unit counts, else only that of the skill's part.</summary>
    [Param("effectiveRange")] public string effectiveRange = "self";

    protected abstract void Repair(int damage);

    public override void OnDamageOn(
        TargetPick target, Vector3 attackFromPos, AttackInfo info, bool isCrit, int realDamage, ref int realDamageModify,
        IDamageSource? damageSource) => Drain(info, realDamage);

    protected void Drain(AttackInfo info, int damage)
    {
        var isInRange = effectiveRange == "global" || IsOfOwnPart(info);
        var isOfType = damageType == DamageType.Normal || damageType == info.damageType;
        if (isInRange && isOfType && unitOn.isAlive) Repair(damage);
    }
}
