/*
 * Declares the hooks for heals that the unit gives or receives, all of them empty by default. The
 * start hooks get the heal and a second record for its effect; the later hooks get the healed
 * amount, separately for unit, shield and armor.
 */
namespace Game;

/// <content>What a buff hears of heals.</content>
public abstract partial class Buff
{
    public virtual void OnMedicStartOn(Unit target, Vector3 medicFromPos, MedicInfo info, MedicInfo infoEffect,
        IMedicSource? medicSource)
    { }
    public virtual void OnMedicStartBy(Unit? caster, Vector3 medicFromPos, MedicInfo info, MedicInfo infoEffect,
        IMedicSource? medicSource)
    { }

    /// <summary>
    /// A change goes back through realMedicHpModify alone; realMedicHp is a copy of the number.
    /// </summary>
    public virtual void OnUnitMedicOn(
        Unit target, Vector3 medicFromPos, MedicInfo info, bool isCrit, int realMedicHp, ref int realMedicHpModify,
        IMedicSource? medicSource)
    { }

    public virtual void OnShieldMedicOn(
        Unit target, Vector3 medicFromPos, MedicInfo info, bool isCrit, int realMedicHp, ref int realMedicHpModify,
        IMedicSource? medicSource)
    { }

    public virtual void OnArmorMedicOn(
        Unit target, Vector3 medicFromPos, MedicInfo info, bool isCrit, int realMedicHp, ref int realMedicHpModify,
        IMedicSource? medicSource)
    { }

    /// <summary>
    /// The caster may be null in the By hooks, while the On hooks declare their target as present.
    /// </summary>
    public virtual void OnUnitMedicBy(
        Unit? caster, Vector3 medicFromPos, MedicInfo info, bool isCrit, int realMedicHp, ref int realMedicHpModify,
        IMedicSource? medicSource)
    { }

    public virtual void OnShieldMedicBy(
        Unit? caster, Vector3 medicFromPos, MedicInfo info, bool isCrit, int realMedicHp, ref int realMedicHpModify,
        IMedicSource? medicSource)
    { }

    public virtual void OnArmorMedicBy(
        Unit? caster, Vector3 medicFromPos, MedicInfo info, bool isCrit, int realMedicHp, ref int realMedicHpModify,
        IMedicSource? medicSource)
    { }
}
