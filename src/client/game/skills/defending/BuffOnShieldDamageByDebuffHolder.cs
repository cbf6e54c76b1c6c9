/*
 * Hands the attacker to Punish on shield damage, even when the amount is zero, and doesn't change
 * the amount.
 */
namespace Game;

/// <summary>Punishes who damages the shield.</summary>
public sealed class BuffOnShieldDamageByDebuffHolder : AttackerDebuffHolder
{
    public override void OnShieldDamageBy(
        Unit? attacker, TargetPick target, Vector3 attackFromPos, AttackInfo info, bool isCrit, int realDamage, ref int realDamageModify,
        IDamageSource? damageSource) => Punish(attacker);
}
