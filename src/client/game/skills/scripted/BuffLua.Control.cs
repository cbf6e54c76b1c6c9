/*
 * Passes dispels and bans on skills, moves, healing and weapons to the script. Each kind has three
 * hooks: Check gets the caster and returns the script's answer, On gets the target, and By gets
 * the caster again. On and By return nothing, so a script can only refuse or allow in Check. The
 * function names are written out as strings, because they differ from the C# names by their
 * prefix; renaming a method here doesn't rename the function that is looked up.
 */
namespace Game;

/// <content>Dispels and control effects; their functions have "func" before the name of the hook.</content>
public sealed partial class BuffLua
{
    /// <summary>
    /// The answer is returned as it is, and its meaning is up to the caller. The list of dispelled
    /// buffs isn't among the arguments, unlike in the two hooks below.
    /// </summary>
    public override bool OnDispelBuffCheck(
        Unit caster, Vector3 casterFromPos, BuffGainType gainType, BuffGetMode getModeMask, float time, IDamageSource? damageSource) =>
        script.Cached("funcOnDispelBuffCheck").With(caster, casterFromPos, gainType, getModeMask).With(time, damageSource).Result<bool>();

    /// <summary>
    /// Scripts get the dispelled buffs after the time and before the damage source.
    /// </summary>
    public override void OnDispelBuffOn(
        Unit target, Vector3 casterFromPos, BuffGainType gainType, BuffGetMode getModeMask, float time, List<Buff> dispelled,
        IDamageSource? damageSource) =>
        script.Cached("funcOnDispelBuffOn").With(target, casterFromPos, gainType, getModeMask).With(time, dispelled, damageSource).Run();

    public override void OnDispelBuffBy(
        Unit caster, Vector3 casterFromPos, BuffGainType gainType, BuffGetMode getModeMask, float time, List<Buff> dispelled,
        IDamageSource? damageSource) =>
        script.Cached("funcOnDispelBuffBy").With(caster, casterFromPos, gainType, getModeMask).With(time, dispelled, damageSource).Run();

    /// <summary>
    /// Takes no list of skills, while the On and By hooks of this kind also hand over the
    /// interrupted ones.
    /// </summary>
    public override bool OnForbidSkillCheck(Unit caster, Vector3 casterFromPos, float time, IDamageSource? damageSource) =>
        script.Cached("funcOnForbidSkillCheck").With(caster, casterFromPos, time, damageSource).Result<bool>();

    /// <summary>
    /// The interrupted skills stand before the damage source, so the source is the fifth argument
    /// here but the fourth in the hooks for moves, healing and weapons.
    /// </summary>
    public override void OnForbidSkillOn(
        Unit target, Vector3 casterFromPos, float time, List<Skill> interrupted, IDamageSource? damageSource) =>
        script.Cached("funcOnForbidSkillOn").With(target, casterFromPos, time, interrupted).With(damageSource).Run();

    public override void OnForbidSkillBy(
        Unit caster, Vector3 casterFromPos, float time, List<Skill> interrupted, IDamageSource? damageSource) =>
        script.Cached("funcOnForbidSkillBy").With(caster, casterFromPos, time, interrupted).With(damageSource).Run();

    /// <summary>
    /// Same arguments as the checks for skills, healing and weapons; only the function name tells
    /// them apart.
    /// </summary>
    public override bool OnForbidMoveCheck(Unit caster, Vector3 casterFromPos, float time, IDamageSource? damageSource) =>
        script.Cached("funcOnForbidMoveCheck").With(caster, casterFromPos, time, damageSource).Result<bool>();

    public override void OnForbidMoveOn(Unit target, Vector3 casterFromPos, float time, IDamageSource? damageSource) =>
        script.Cached("funcOnForbidMoveOn").With(target, casterFromPos, time, damageSource).Run();

    public override void OnForbidMoveBy(Unit caster, Vector3 casterFromPos, float time, IDamageSource? damageSource) =>
        script.Cached("funcOnForbidMoveBy").With(caster, casterFromPos, time, damageSource).Run();

    public override bool OnForbidMedicCheck(Unit caster, Vector3 casterFromPos, float time, IDamageSource? damageSource) =>
        script.Cached("funcOnForbidMedicCheck").With(caster, casterFromPos, time, damageSource).Result<bool>();

    public override void OnForbidMedicOn(Unit target, Vector3 casterFromPos, float time, IDamageSource? damageSource) =>
        script.Cached("funcOnForbidMedicOn").With(target, casterFromPos, time, damageSource).Run();

    public override void OnForbidMedicBy(Unit caster, Vector3 casterFromPos, float time, IDamageSource? damageSource) =>
        script.Cached("funcOnForbidMedicBy").With(caster, casterFromPos, time, damageSource).Run();

    public override bool OnForbidWeaponCheck(Unit caster, Vector3 casterFromPos, float time, IDamageSource? damageSource) =>
        script.Cached("funcOnForbidWeaponCheck").With(caster, casterFromPos, time, damageSource).Result<bool>();

    public override void OnForbidWeaponOn(Unit target, Vector3 casterFromPos, float time, IDamageSource? damageSource) =>
        script.Cached("funcOnForbidWeaponOn").With(target, casterFromPos, time, damageSource).Run();

    public override void OnForbidWeaponBy(Unit caster, Vector3 casterFromPos, float time, IDamageSource? damageSource) =>
        script.Cached("funcOnForbidWeaponBy").With(caster, casterFromPos, time, damageSource).Run();
}
