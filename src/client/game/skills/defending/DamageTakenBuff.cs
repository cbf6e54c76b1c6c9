/*
 * Routes the three damage events of a unit into one OnDamageTaken, which may change the amount
 * through its ref parameter. The overrides are sealed, so subclasses can't treat one layer
 * differently.
 */
namespace Game;

/// <summary>Base of buffs that treat damage to hull, shield and armour of their unit alike.</summary>
public abstract class DamageTakenBuff : Buff
{
    /// <summary>
    /// damage is the running amount that earlier changes may have altered, not the untouched
    /// realDamage.
    /// </summary>
    protected abstract void OnDamageTaken(Unit? attacker, AttackInfo info, ref int damage);

    /// <summary>
    /// Subclasses with their own OnNew must call this one to keep attackByEffect set.
    /// </summary>
    protected override void OnNew() => attackByEffect = true;

    public sealed override void OnDamageBy(
        Unit? attacker, TargetPick target, Vector3 attackFromPos, AttackInfo info, bool isCrit, int realDamage, ref int realDamageModify,
        IDamageSource? damageSource) => OnDamageTaken(attacker, info, ref realDamageModify);

    public sealed override void OnShieldDamageBy(
        Unit? attacker, TargetPick target, Vector3 attackFromPos, AttackInfo info, bool isCrit, int realDamage, ref int realDamageModify,
        IDamageSource? damageSource) => OnDamageTaken(attacker, info, ref realDamageModify);

    public sealed override void OnArmorDamageBy(
        Unit? attacker, TargetPick target, Vector3 attackFromPos, AttackInfo info, bool isCrit, int realDamage, ref int realDamageModify,
        IDamageSource? damageSource) => OnDamageTaken(attacker, info, ref realDamageModify);
}
