/*
 * Hands the attacker to Punish on armour damage and leaves the amount as it came, whatever its
 * size.
 */
namespace Game;

/// <summary>Punishes who damages a plate.</summary>
public sealed class BuffOnArmorDamageByDebuffHolder : AttackerDebuffHolder
{
    public override void OnArmorDamageBy(
        Unit? attacker, TargetPick target, Vector3 attackFromPos, AttackInfo info, bool isCrit, int realDamage, ref int realDamageModify,
        IDamageSource? damageSource) => Punish(attacker);
}
