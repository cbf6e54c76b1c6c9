/*
 * Passes attack and damage events of a unit on to its buffs. The On methods serve the side that
 * deals the attack and the By methods the side that receives it, each behind its own gate. Events
 * that only inform go through Tell, the yes-or-no question goes through Ask, and damage that buffs
 * may alter goes through Change. The arguments travel in a tuple because the static lambdas can't
 * capture anything.
 */
namespace Game;

/// <content>Attacks and the damage that they do.</content>
public sealed partial class BuffList
{
    /// <summary>
    /// Two conditions must hold: the list has the effect flag set and the attack itself allows
    /// triggering. An attack with triggerAttackOnEffect off, such as the missile of BuffThorns,
    /// therefore reaches no buff through the On methods.
    /// </summary>
    private bool HearsAttackOn(AttackInfo info) => hasAttackOnEffect && info.triggerAttackOnEffect;
    /// <summary>
    /// The receiving side has its own pair of flags, so an attack can be silent for its dealer and
    /// still be heard by its target.
    /// </summary>
    private bool HearsAttackBy(AttackInfo info) => hasAttackByEffect && info.triggerAttackByEffect;

    public void OnAttackOn(TargetPick target, Vector3 attackFromPos, AttackInfo info, AttackInfo infoAE, IDamageSource? damageSource)
    {
        if (HearsAttackOn(info))
            Tell((target, attackFromPos, info, infoAE, damageSource), static (buff, a) =>
                buff.OnAttackOn(a.target, a.attackFromPos, a.info, a.infoAE, a.damageSource));
    }

    /// <summary>
    /// The gate comes first, so the answer is false without asking a buff when the attack isn't
    /// heard. BuffDodge answers true here for an attack that it dodges.
    /// </summary>
    public bool OnAttackBy(
        Unit? attacker, TargetPick target, Vector3 attackFromPos, AttackInfo info, AttackInfo infoAE, IDamageSource? damageSource) =>
        HearsAttackBy(info) && Ask((attacker, target, attackFromPos, info, infoAE, damageSource), static (buff, a) =>
            buff.OnAttackBy(a.attacker, a.target, a.attackFromPos, a.info, a.infoAE, a.damageSource));

    /// <summary>
    /// realDamage goes along by value for reference, while realDamageModify is the running result.
    /// It is handed to Change apart from the tuple, because a lambda can't capture a ref parameter.
    /// When the gate is closed it keeps the caller's value.
    /// </summary>
    public void OnDamageOn(
        TargetPick target, Vector3 attackFromPos, AttackInfo info, bool isCrit, int realDamage, ref int realDamageModify,
        IDamageSource? damageSource)
    {
        if (HearsAttackOn(info))
            Change(ref realDamageModify, (target, attackFromPos, info, isCrit, realDamage, damageSource), static (buff, ref damage, a) =>
                buff.OnDamageOn(a.target, a.attackFromPos, a.info, a.isCrit, a.realDamage, ref damage, a.damageSource));
    }

    /// <summary>
    /// Shares the gate of hull damage; only the buff method called differs, so a buff can treat the
    /// shield separately.
    /// </summary>
    public void OnShieldDamageOn(
        TargetPick target, Vector3 attackFromPos, AttackInfo info, bool isCrit, int realDamage, ref int realDamageModify,
        IDamageSource? damageSource)
    {
        if (HearsAttackOn(info))
            Change(ref realDamageModify, (target, attackFromPos, info, isCrit, realDamage, damageSource), static (buff, ref damage, a) =>
                buff.OnShieldDamageOn(a.target, a.attackFromPos, a.info, a.isCrit, a.realDamage, ref damage, a.damageSource));
    }

    public void OnArmorDamageOn(
        TargetPick target, Vector3 attackFromPos, AttackInfo info, bool isCrit, int realDamage, ref int realDamageModify,
        IDamageSource? damageSource)
    {
        if (HearsAttackOn(info))
            Change(ref realDamageModify, (target, attackFromPos, info, isCrit, realDamage, damageSource), static (buff, ref damage, a) =>
                buff.OnArmorDamageOn(a.target, a.attackFromPos, a.info, a.isCrit, a.realDamage, ref damage, a.damageSource));
    }

    /// <summary>
    /// The attacker may be null, so overrides have to check it before use, as BuffThorns does.
    /// </summary>
    public void OnDamageBy(
        Unit? attacker, TargetPick target, Vector3 attackFromPos, AttackInfo info, bool isCrit, int realDamage, ref int realDamageModify,
        IDamageSource? damageSource)
    {
        if (HearsAttackBy(info))
            Change(ref realDamageModify, (attacker, target, attackFromPos, info, isCrit, realDamage, damageSource),
                static (buff, ref damage, a) =>
                buff.OnDamageBy(a.attacker, a.target, a.attackFromPos, a.info, a.isCrit, a.realDamage, ref damage, a.damageSource));
    }

    /// <summary>
    /// DamageTakenBuff joins this event with those for hull and armour, so a change to the
    /// arguments has to be made in all three.
    /// </summary>
    public void OnShieldDamageBy(
        Unit? attacker, TargetPick target, Vector3 attackFromPos, AttackInfo info, bool isCrit, int realDamage, ref int realDamageModify,
        IDamageSource? damageSource)
    {
        if (HearsAttackBy(info))
            Change(ref realDamageModify, (attacker, target, attackFromPos, info, isCrit, realDamage, damageSource),
                static (buff, ref damage, a) =>
                buff.OnShieldDamageBy(a.attacker, a.target, a.attackFromPos, a.info, a.isCrit, a.realDamage, ref damage, a.damageSource));
    }

    public void OnArmorDamageBy(
        Unit? attacker, TargetPick target, Vector3 attackFromPos, AttackInfo info, bool isCrit, int realDamage, ref int realDamageModify,
        IDamageSource? damageSource)
    {
        // The gate is tested before the tuple is built, so an unheard hit costs two flag checks at
        // most.
        if (HearsAttackBy(info))
            Change(ref realDamageModify, (attacker, target, attackFromPos, info, isCrit, realDamage, damageSource),
                static (buff, ref damage, a) =>
                buff.OnArmorDamageBy(a.attacker, a.target, a.attackFromPos, a.info, a.isCrit, a.realDamage, ref damage, a.damageSource));
    }
}
