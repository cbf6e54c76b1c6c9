/*
 * Declares how a unit takes damage and healing, with hooks around both. The hooks ending in By get
 * the amount by value and a second one by ref, through which a changed figure goes back to the
 * caller. The effect and kill hooks are empty here, so a subclass overrides just those it needs.
 */
namespace Game;

public abstract partial class Unit
{
    /// <summary>Takes what shield and armour have let through.</summary>
    public virtual void TakeDamage(
        Unit? attacker, TargetPick target, Vector3 attackFromPos, AttackInfo info, bool crit, int damage, bool overflow, IDamageSource? damageSource) => throw new NotImplementedException();

    /// <summary>
    /// Not virtual, unlike TakeDamage; a subclass reacts to healing through OnTakeMedicEffect.
    /// </summary>
    public void TakeMedic(
        Unit? caster, Vector3 medicFromPos, MedicInfo info, bool crit, int medicHp, bool enableExtraMedic, bool showTextPop, IMedicSource? medicSource) => throw new NotImplementedException();

    /// <summary>
    /// Empty, so an override loses nothing by leaving out the base call. The attacker and the
    /// source can both be null, and damage and realDamage come as separate figures.
    /// </summary>
    protected virtual void OnTakeDamageEffect(
        Unit? attacker, TargetPick target, Vector3 attackFromPos, AttackInfo info, bool crit, int damage, IDamageSource? damageSource, int realDamage) { }

    protected virtual void OnTakeMedicEffect(
        Unit? caster, Vector3 medicFromPos, MedicInfo info, bool crit, int medicHp, IMedicSource? medicSource, int realMedicHp) { }

    public virtual void OnKillEnemy(Unit unitKilled) { }
    public virtual void OnKillAssist(Unit unitKilled) { }

    /// <summary>Called by the damage rules after they have worked out the hull's damage; the buffs of both sides may change it.</summary>
    public void OnDamageBy(
        Unit? attacker, TargetPick target, Vector3 attackFromPos, AttackInfo info, bool isCrit, int realDamage, ref int realDamageModify,
        IDamageSource? damageSource) => throw new NotImplementedException();

    /// <summary>
    /// Takes the same parameters in the same order as the hull and armour versions, so the compiler
    /// won't notice a call to the wrong one.
    /// </summary>
    public void OnShieldDamageBy(
        Unit? attacker, TargetPick target, Vector3 attackFromPos, AttackInfo info, bool isCrit, int realDamage, ref int realDamageModify,
        IDamageSource? damageSource) => throw new NotImplementedException();

    public void OnArmorDamageBy(
        Unit? attacker, TargetPick target, Vector3 attackFromPos, AttackInfo info, bool isCrit, int realDamage, ref int realDamageModify,
        IDamageSource? damageSource) => throw new NotImplementedException();

    /// <summary>
    /// The caller must set realMedicHpModify before the call, as ref demands, and read it again
    /// afterwards.
    /// </summary>
    public void OnMedicBy(
        Unit? caster, Vector3 medicFromPos, MedicInfo info, bool isCrit, int realMedicHp, ref int realMedicHpModify, IMedicSource? medicSource) => throw new NotImplementedException();

    public void OnShieldMedicBy(
        Unit? caster, Vector3 medicFromPos, MedicInfo info, bool isCrit, int realMedicHp, ref int realMedicHpModify, IMedicSource? medicSource) => throw new NotImplementedException();

    public void OnArmorMedicBy(
        Unit? caster, Vector3 medicFromPos, MedicInfo info, bool isCrit, int realMedicHp, ref int realMedicHpModify, IMedicSource? medicSource) => throw new NotImplementedException();
}
