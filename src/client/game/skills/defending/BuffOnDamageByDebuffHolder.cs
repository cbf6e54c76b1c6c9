/*
 * Hands the attacker to Punish on hull damage only; shield and armour events are not overridden
 * here.
 */
namespace Game;

/// <summary>Punishes who damages the hull.</summary>
public sealed class BuffOnDamageByDebuffHolder : AttackerDebuffHolder
{
    public override void OnDamageBy(
        Unit? attacker, TargetPick target, Vector3 attackFromPos, AttackInfo info, bool isCrit, int realDamage, ref int realDamageModify,
        IDamageSource? damageSource) => Punish(attacker);
}
