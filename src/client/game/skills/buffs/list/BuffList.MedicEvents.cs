/*
 * Passes heals on to the buffs of a unit, in the same pattern as attacks. On methods carry the
 * healed target and By methods the caster, and each side has its own gate. The start events go
 * through Tell and only inform, while those for hull, shield and armour go through Change so that
 * buffs can alter the amount.
 */
namespace Game;

/// <content>Heals and what they restore.</content>
public sealed partial class BuffList
{
    /// <summary>
    /// The list must have the effect flag set and the heal must allow triggering. A heal with its
    /// trigger flag off passes without any buff hearing it, whatever the list holds.
    /// </summary>
    private bool HearsMedicOn(MedicInfo info) => hasMedicOnEffect && info.triggerMedicOnEffect;
    /// <summary>
    /// Independent of the On gate, so one heal can be heard on the receiving side alone.
    /// </summary>
    private bool HearsMedicBy(MedicInfo info) => hasMedicByEffect && info.triggerMedicByEffect;

    /// <summary>
    /// Carries no amount, so a buff can't change the healed points through the arguments until one
    /// of the later events.
    /// </summary>
    public void OnMedicStartOn(Unit target, Vector3 medicFromPos, MedicInfo info, MedicInfo infoEffect, IMedicSource? medicSource)
    {
        if (HearsMedicOn(info))
            Tell((target, medicFromPos, info, infoEffect, medicSource), static (buff, a) =>
                buff.OnMedicStartOn(a.target, a.medicFromPos, a.info, a.infoEffect, a.medicSource));
    }

    /// <summary>
    /// The caster may be null, as a heal need not come from a unit; overrides must check before
    /// using it.
    /// </summary>
    public void OnMedicStartBy(Unit? caster, Vector3 medicFromPos, MedicInfo info, MedicInfo infoEffect, IMedicSource? medicSource)
    {
        if (HearsMedicBy(info))
            Tell((caster, medicFromPos, info, infoEffect, medicSource), static (buff, a) =>
                buff.OnMedicStartBy(a.caster, a.medicFromPos, a.info, a.infoEffect, a.medicSource));
    }

    /// <summary>
    /// realMedicHp is a plain copy for comparison, and realMedicHpModify is the value that buffs
    /// change. It stays as the caller set it when the gate is closed.
    /// </summary>
    public void OnUnitMedicOn(
        Unit target, Vector3 medicFromPos, MedicInfo info, bool isCrit, int realMedicHp, ref int realMedicHpModify,
        IMedicSource? medicSource)
    {
        if (HearsMedicOn(info))
            Change(ref realMedicHpModify, (target, medicFromPos, info, isCrit, realMedicHp, medicSource), static (buff, ref hp, a) =>
                buff.OnUnitMedicOn(a.target, a.medicFromPos, a.info, a.isCrit, a.realMedicHp, ref hp, a.medicSource));
    }

    /// <summary>
    /// Same gate and arguments as for the hull; a separate buff method lets a buff alter shield
    /// healing alone.
    /// </summary>
    public void OnShieldMedicOn(
        Unit target, Vector3 medicFromPos, MedicInfo info, bool isCrit, int realMedicHp, ref int realMedicHpModify,
        IMedicSource? medicSource)
    {
        if (HearsMedicOn(info))
            Change(ref realMedicHpModify, (target, medicFromPos, info, isCrit, realMedicHp, medicSource), static (buff, ref hp, a) =>
                buff.OnShieldMedicOn(a.target, a.medicFromPos, a.info, a.isCrit, a.realMedicHp, ref hp, a.medicSource));
    }

    public void OnArmorMedicOn(
        Unit target, Vector3 medicFromPos, MedicInfo info, bool isCrit, int realMedicHp, ref int realMedicHpModify,
        IMedicSource? medicSource)
    {
        if (HearsMedicOn(info))
            Change(ref realMedicHpModify, (target, medicFromPos, info, isCrit, realMedicHp, medicSource), static (buff, ref hp, a) =>
                buff.OnArmorMedicOn(a.target, a.medicFromPos, a.info, a.isCrit, a.realMedicHp, ref hp, a.medicSource));
    }

    /// <summary>
    /// The ref amount is passed beside the tuple, since neither a tuple nor a lambda's captured
    /// variables can hold a ref parameter.
    /// </summary>
    public void OnUnitMedicBy(
        Unit? caster, Vector3 medicFromPos, MedicInfo info, bool isCrit, int realMedicHp, ref int realMedicHpModify,
        IMedicSource? medicSource)
    {
        if (HearsMedicBy(info))
            Change(ref realMedicHpModify, (caster, medicFromPos, info, isCrit, realMedicHp, medicSource), static (buff, ref hp, a) =>
                buff.OnUnitMedicBy(a.caster, a.medicFromPos, a.info, a.isCrit, a.realMedicHp, ref hp, a.medicSource));
    }

    public void OnShieldMedicBy(
        Unit? caster, Vector3 medicFromPos, MedicInfo info, bool isCrit, int realMedicHp, ref int realMedicHpModify,
        IMedicSource? medicSource)
    {
        if (HearsMedicBy(info))
            Change(ref realMedicHpModify, (caster, medicFromPos, info, isCrit, realMedicHp, medicSource), static (buff, ref hp, a) =>
                buff.OnShieldMedicBy(a.caster, a.medicFromPos, a.info, a.isCrit, a.realMedicHp, ref hp, a.medicSource));
    }

    /// <summary>
    /// The six amount events differ only in gate, unit and buff method, so a new argument has to be
    /// added to the event, its tuple and the buff method together.
    /// </summary>
    public void OnArmorMedicBy(
        Unit? caster, Vector3 medicFromPos, MedicInfo info, bool isCrit, int realMedicHp, ref int realMedicHpModify,
        IMedicSource? medicSource)
    {
        if (HearsMedicBy(info))
            Change(ref realMedicHpModify, (caster, medicFromPos, info, isCrit, realMedicHp, medicSource), static (buff, ref hp, a) =>
                buff.OnArmorMedicBy(a.caster, a.medicFromPos, a.info, a.isCrit, a.realMedicHp, ref hp, a.medicSource));
    }
}
