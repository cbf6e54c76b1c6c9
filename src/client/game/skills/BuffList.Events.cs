/*
 * Holds the entries by which a unit's buffs hear of its attacks, damage, healing, casts and death,
 * and by which they can change the numbers. Forms ending in On name the other unit or pick as
 * target; those ending in By also concern the receiving side, where attacker or caster may be
 * null. Damage and healing are told apart for the unit, its shield and its armor. Results go back
 * in three ways: through the info objects, through ref arguments and through the bool of a check.
 */
namespace Game;

public sealed partial class BuffList
{
    /// <summary>
    /// Takes two infos, where the skill form below takes a single one that is changed in place.
    /// </summary>
    public void OnCalcAttackInfo(AttackInfo orignInfo, AttackInfo buffedInfo) => throw new NotImplementedException();
    /// <summary>
    /// Skill.ApplyBuffsTo first copies infoOrign back into the info and then calls this. Without
    /// that copy, bonuses would pile up with each repeated call.
    /// </summary>
    public void OnCalcSkillAttackInfo(AttackInfo info) => throw new NotImplementedException();
    public void OnCalcSkillMedicInfo(MedicInfo info) => throw new NotImplementedException();
    public void OnFire(Weapon weapon, bool sustained, bool startOrEnd) => throw new NotImplementedException();
    public void OnSkillCast(Skill skill) => throw new NotImplementedException();
    public void OnDie() => throw new NotImplementedException();
    /// <summary>
    /// Returns an answer to the caller, which OnDie cannot do.
    /// </summary>
    public bool OnDyingCheck() => throw new NotImplementedException();
    public void OnShieldDestroy() => throw new NotImplementedException();
    public void OnShieldRecovery() => throw new NotImplementedException();
    public void OnArmorDestroy(Armor armor, PartSub slot) => throw new NotImplementedException();

    public void OnAttackOn(TargetPick target, Vector3 attackFromPos, AttackInfo info, AttackInfo infoAE, IDamageSource? damageSource) => throw new NotImplementedException();

    /// <summary>
    /// The bool goes back to the caller, unlike in OnAttackOn. The attacker may be null, so a hook
    /// has to test it before use.
    /// </summary>
    public bool OnAttackBy(
        Unit? attacker, TargetPick target, Vector3 attackFromPos, AttackInfo info, AttackInfo infoAE, IDamageSource? damageSource) => throw new NotImplementedException();

    /// <summary>
    /// An assignment to realDamage ends with the call, but one to realDamageModify reaches the
    /// caller, who must have set that variable beforehand.
    /// </summary>
    public void OnDamageOn(
        TargetPick target, Vector3 attackFromPos, AttackInfo info, bool isCrit, int realDamage, ref int realDamageModify, IDamageSource? damageSource) => throw new NotImplementedException();

    public void OnShieldDamageOn(
        TargetPick target, Vector3 attackFromPos, AttackInfo info, bool isCrit, int realDamage, ref int realDamageModify, IDamageSource? damageSource) => throw new NotImplementedException();

    public void OnArmorDamageOn(
        TargetPick target, Vector3 attackFromPos, AttackInfo info, bool isCrit, int realDamage, ref int realDamageModify, IDamageSource? damageSource) => throw new NotImplementedException();

    /// <summary>
    /// Buff.damageByEffect reads and writes attackByEffect, so the hooks for being attacked and
    /// being damaged share one flag: clearing either name clears both.
    /// </summary>
    public void OnDamageBy(
        Unit? attacker, TargetPick target, Vector3 attackFromPos, AttackInfo info, bool isCrit, int realDamage, ref int realDamageModify,
        IDamageSource? damageSource) => throw new NotImplementedException();

    public void OnShieldDamageBy(
        Unit? attacker, TargetPick target, Vector3 attackFromPos, AttackInfo info, bool isCrit, int realDamage, ref int realDamageModify,
        IDamageSource? damageSource) => throw new NotImplementedException();

    public void OnArmorDamageBy(
        Unit? attacker, TargetPick target, Vector3 attackFromPos, AttackInfo info, bool isCrit, int realDamage, ref int realDamageModify,
        IDamageSource? damageSource) => throw new NotImplementedException();

    /// <summary>
    /// Healing carries an IMedicSource in place of the IDamageSource, and it may be null. Its
    /// families have flags of their own, medicOnEffect and medicByEffect.
    /// </summary>
    public void OnMedicStartOn(Unit target, Vector3 medicFromPos, MedicInfo info, MedicInfo infoEffect, IMedicSource? medicSource) => throw new NotImplementedException();
    public void OnMedicStartBy(Unit? caster, Vector3 medicFromPos, MedicInfo info, MedicInfo infoEffect, IMedicSource? medicSource) => throw new NotImplementedException();

    /// <summary>
    /// As with damage, realMedicHp comes by value and realMedicHpModify by ref, so a change meant
    /// for the caller has to go into the second.
    /// </summary>
    public void OnUnitMedicOn(
        Unit target, Vector3 medicFromPos, MedicInfo info, bool isCrit, int realMedicHp, ref int realMedicHpModify, IMedicSource? medicSource) => throw new NotImplementedException();

    public void OnShieldMedicOn(
        Unit target, Vector3 medicFromPos, MedicInfo info, bool isCrit, int realMedicHp, ref int realMedicHpModify, IMedicSource? medicSource) => throw new NotImplementedException();

    public void OnArmorMedicOn(
        Unit target, Vector3 medicFromPos, MedicInfo info, bool isCrit, int realMedicHp, ref int realMedicHpModify, IMedicSource? medicSource) => throw new NotImplementedException();

    /// <summary>
    /// The caster may be null here, while the target of the On forms may not.
    /// </summary>
    public void OnUnitMedicBy(
        Unit? caster, Vector3 medicFromPos, MedicInfo info, bool isCrit, int realMedicHp, ref int realMedicHpModify, IMedicSource? medicSource) => throw new NotImplementedException();

    public void OnShieldMedicBy(
        Unit? caster, Vector3 medicFromPos, MedicInfo info, bool isCrit, int realMedicHp, ref int realMedicHpModify, IMedicSource? medicSource) => throw new NotImplementedException();

    public void OnArmorMedicBy(
        Unit? caster, Vector3 medicFromPos, MedicInfo info, bool isCrit, int realMedicHp, ref int realMedicHpModify, IMedicSource? medicSource) => throw new NotImplementedException();
}
