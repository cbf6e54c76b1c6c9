/*
 * Carries a worked-out amount of damage or healing past everyone who may react to it, with one
 * method for each pool and the same three steps in each. The amount travels as a ref parameter, so
 * what the buffs leave in it goes back to the caller, which has to apply it: no hit points change
 * here. Remember stands between the first two steps, deciding whether the other side's buffs are
 * asked and filling unitTakeDamage or unitMedic. LetGo and Reinit empty both lists between lives.
 */
using System.Diagnostics.CodeAnalysis;

namespace Game;

/// <content>
/// The rules of damage and healing call these for each pool that they have worked out: the buffs of this unit may change the amount, then
/// those of the other side, then the source hears what is left.
/// </content>
public abstract partial class Unit
{
    /// <summary>
    /// The buffs get realDamage by value and can alter only realDamageModify. If this unit's buffs
    /// cut 100 to 70, the attacker's buffs still see 100 beside the 70.
    /// </summary>
    public void OnDamageBy(
        Unit? attacker, TargetPick target, Vector3 attackFromPos, AttackInfo info, bool isCrit, int realDamage, ref int realDamageModify,
        IDamageSource? damageSource)
    {
        if (isAlive) buffList.OnDamageBy(attacker, target, attackFromPos, info, isCrit, realDamage, ref realDamageModify, damageSource);
        if (Remember(attacker, unitTakeDamage))
            attacker.buffList.OnDamageOn(target, attackFromPos, info, isCrit, realDamage, ref realDamageModify, damageSource);
        // Runs even if this unit or the attacker is dead, and is skipped only without a source.
        damageSource?.OnDamageOn(this, realDamageModify);
    }

    public void OnShieldDamageBy(
        Unit? attacker, TargetPick target, Vector3 attackFromPos, AttackInfo info, bool isCrit, int realDamage, ref int realDamageModify,
        IDamageSource? damageSource)
    {
        if (isAlive)
            buffList.OnShieldDamageBy(attacker, target, attackFromPos, info, isCrit, realDamage, ref realDamageModify, damageSource);
        // Shield hits share unitTakeDamage with the other pools, and the amount isn't checked, so
        // an attacker whose damage was cut to 0 is noted too.
        if (Remember(attacker, unitTakeDamage))
            attacker.buffList.OnShieldDamageOn(target, attackFromPos, info, isCrit, realDamage, ref realDamageModify, damageSource);
        damageSource?.OnShieldDamageOn(this, realDamageModify);
    }

    public void OnArmorDamageBy(
        Unit? attacker, TargetPick target, Vector3 attackFromPos, AttackInfo info, bool isCrit, int realDamage, ref int realDamageModify,
        IDamageSource? damageSource)
    {
        if (isAlive)
            buffList.OnArmorDamageBy(attacker, target, attackFromPos, info, isCrit, realDamage, ref realDamageModify, damageSource);
        if (Remember(attacker, unitTakeDamage))
            attacker.buffList.OnArmorDamageOn(target, attackFromPos, info, isCrit, realDamage, ref realDamageModify, damageSource);
        damageSource?.OnArmorDamageOn(this, realDamageModify);
    }

    public void OnMedicBy(
        Unit? caster, Vector3 medicFromPos, MedicInfo info, bool isCrit, int realMedicHp, ref int realMedicHpModify,
        IMedicSource? medicSource)
    {
        if (isAlive) buffList.OnUnitMedicBy(caster, medicFromPos, info, isCrit, realMedicHp, ref realMedicHpModify, medicSource);
        // Nothing excludes this unit itself, so healing itself puts it into its own unitMedic.
        if (Remember(caster, unitMedic))
            caster.buffList.OnUnitMedicOn(this, medicFromPos, info, isCrit, realMedicHp, ref realMedicHpModify, medicSource);
        medicSource?.OnUnitMedicOn(this, realMedicHpModify);
    }

    public void OnShieldMedicBy(
        Unit? caster, Vector3 medicFromPos, MedicInfo info, bool isCrit, int realMedicHp, ref int realMedicHpModify,
        IMedicSource? medicSource)
    {
        if (isAlive) buffList.OnShieldMedicBy(caster, medicFromPos, info, isCrit, realMedicHp, ref realMedicHpModify, medicSource);
        if (Remember(caster, unitMedic))
            caster.buffList.OnShieldMedicOn(this, medicFromPos, info, isCrit, realMedicHp, ref realMedicHpModify, medicSource);
        medicSource?.OnShieldMedicOn(this, realMedicHpModify);
    }

    public void OnArmorMedicBy(
        Unit? caster, Vector3 medicFromPos, MedicInfo info, bool isCrit, int realMedicHp, ref int realMedicHpModify,
        IMedicSource? medicSource)
    {
        if (isAlive) buffList.OnArmorMedicBy(caster, medicFromPos, info, isCrit, realMedicHp, ref realMedicHpModify, medicSource);
        if (Remember(caster, unitMedic))
            caster.buffList.OnArmorMedicOn(this, medicFromPos, info, isCrit, realMedicHp, ref realMedicHpModify, medicSource);
        medicSource?.OnArmorMedicOn(this, realMedicHpModify);
    }

    /// <summary>Notes who did it, once in a life; false when there is nobody alive to tell.</summary>
    private bool Remember([NotNullWhen(true)] Unit? other, List<Unit> list)
    {
        if (!Lives(other)) return false;
        // Asks isAlive again because the buffs that ran just before may have ended this unit, and
        // LetGo may already have cleared the list. Three hits by one attacker leave one entry.
        if (isAlive && !list.Contains(other)) list.Add(other);
        // Also true when nothing was added, so the buffs of a living attacker still hear of a hit
        // on a dead unit.
        return true;
    }
}
