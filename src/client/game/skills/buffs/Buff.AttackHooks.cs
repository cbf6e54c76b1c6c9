/*
 * Declares the hooks through which a buff can react to attacks that its unit makes or suffers. By
 * default they change nothing: OnAttackBy answers false and the others are empty. Hooks ending in
 * On belong to the side that attacks, those ending in By to the side that is hit.
 */
namespace Game;

/// <content>What a buff hears of attacks and damage.</content>
public abstract partial class Buff
{
    /// <summary>The unit attacks; the effect record is the copy for this hit.</summary>
    public virtual void OnAttackOn(TargetPick target, Vector3 attackFromPos, AttackInfo info, AttackInfo infoAE,
        IDamageSource? damageSource)
    { }

    /// <summary>The unit is attacked; true voids the attack.</summary>
    public virtual bool OnAttackBy(
        Unit? attacker, TargetPick target, Vector3 attackFromPos, AttackInfo info, AttackInfo infoAE, IDamageSource? damageSource) => false;

    /// <summary>
    /// An override can pass a change back through realDamageModify; isCrit and realDamage come by
    /// value, so assigning to them has no effect outside.
    /// </summary>
    public virtual void OnDamageOn(
        TargetPick target, Vector3 attackFromPos, AttackInfo info, bool isCrit, int realDamage, ref int realDamageModify,
        IDamageSource? damageSource)
    { }

    public virtual void OnShieldDamageOn(
        TargetPick target, Vector3 attackFromPos, AttackInfo info, bool isCrit, int realDamage, ref int realDamageModify,
        IDamageSource? damageSource)
    { }

    public virtual void OnArmorDamageOn(
        TargetPick target, Vector3 attackFromPos, AttackInfo info, bool isCrit, int realDamage, ref int realDamageModify,
        IDamageSource? damageSource)
    { }

    /// <summary>
    /// The attacker may be null here and in the two hooks below, so an override must test it before
    /// use.
    /// </summary>
    public virtual void OnDamageBy(
        Unit? attacker, TargetPick target, Vector3 attackFromPos, AttackInfo info, bool isCrit, int realDamage, ref int realDamageModify,
        IDamageSource? damageSource)
    { }

    public virtual void OnShieldDamageBy(
        Unit? attacker, TargetPick target, Vector3 attackFromPos, AttackInfo info, bool isCrit, int realDamage, ref int realDamageModify,
        IDamageSource? damageSource)
    { }

    public virtual void OnArmorDamageBy(
        Unit? attacker, TargetPick target, Vector3 attackFromPos, AttackInfo info, bool isCrit, int realDamage, ref int realDamageModify,
        IDamageSource? damageSource)
    { }
}
