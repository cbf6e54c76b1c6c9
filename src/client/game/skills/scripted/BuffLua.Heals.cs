/*
 * Hands heals to the script, once for the side that gives them and once for the side that gets
 * them. The start hooks pass both infos and read no result. The hooks for hull, shield and plates
 * go through Change, so the script's number replaces the amount to restore.
 */
namespace Game;

/// <content>Heals and what they restore.</content>
public sealed partial class BuffLua
{
    /// <summary>
    /// With no result to read, a script can affect the heal here only through the objects it is
    /// given.
    /// </summary>
    public override void OnMedicStartOn(
        Unit target, Vector3 medicFromPos, MedicInfo info, MedicInfo infoEffect, IMedicSource? medicSource) =>
        script.Cached().With(target, medicFromPos, info, infoEffect).With(medicSource).Run();

    /// <summary>
    /// If realMedicHpModify is 50 and the script returns 75, it becomes 75; with no result it stays
    /// 50. realMedicHp itself is passed by value and only informs the script.
    /// </summary>
    public override void OnUnitMedicOn(
        Unit target, Vector3 medicFromPos, MedicInfo info, bool isCrit, int realMedicHp, ref int realMedicHpModify,
        IMedicSource? medicSource) =>
        Change(script.Cached().With(target, medicFromPos, info), isCrit, realMedicHp, ref realMedicHpModify, medicSource);

    public override void OnShieldMedicOn(
        Unit target, Vector3 medicFromPos, MedicInfo info, bool isCrit, int realMedicHp, ref int realMedicHpModify,
        IMedicSource? medicSource) =>
        Change(script.Cached().With(target, medicFromPos, info), isCrit, realMedicHp, ref realMedicHpModify, medicSource);

    public override void OnArmorMedicOn(
        Unit target, Vector3 medicFromPos, MedicInfo info, bool isCrit, int realMedicHp, ref int realMedicHpModify,
        IMedicSource? medicSource) =>
        Change(script.Cached().With(target, medicFromPos, info), isCrit, realMedicHp, ref realMedicHpModify, medicSource);

    /// <summary>
    /// The caster takes the place that the target has in OnMedicStartOn, and may be null.
    /// </summary>
    public override void OnMedicStartBy(
        Unit? caster, Vector3 medicFromPos, MedicInfo info, MedicInfo infoEffect, IMedicSource? medicSource) =>
        script.Cached().With(caster, medicFromPos, info, infoEffect).With(medicSource).Run();

    /// <summary>
    /// A script must expect a null caster here too, for instance before it compares units.
    /// </summary>
    public override void OnUnitMedicBy(
        Unit? caster, Vector3 medicFromPos, MedicInfo info, bool isCrit, int realMedicHp, ref int realMedicHpModify,
        IMedicSource? medicSource) =>
        Change(script.Cached().With(caster, medicFromPos, info), isCrit, realMedicHp, ref realMedicHpModify, medicSource);

    public override void OnShieldMedicBy(
        Unit? caster, Vector3 medicFromPos, MedicInfo info, bool isCrit, int realMedicHp, ref int realMedicHpModify,
        IMedicSource? medicSource) =>
        Change(script.Cached().With(caster, medicFromPos, info), isCrit, realMedicHp, ref realMedicHpModify, medicSource);

    public override void OnArmorMedicBy(
        Unit? caster, Vector3 medicFromPos, MedicInfo info, bool isCrit, int realMedicHp, ref int realMedicHpModify,
        IMedicSource? medicSource) =>
        Change(script.Cached().With(caster, medicFromPos, info), isCrit, realMedicHp, ref realMedicHpModify, medicSource);
}
