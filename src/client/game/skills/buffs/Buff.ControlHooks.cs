/*
 * Declares the hooks for dispels and for the bans on skills, movement, heals and weapons. Each
 * kind has a Check that answers false by default, an On hook that receives the target, and a By
 * hook that receives the caster. The On and By hooks are empty until a class overrides them.
 */
namespace Game;

/// <content>What a buff hears of dispels and control effects.</content>
public abstract partial class Buff
{
    /// <summary>
    /// Gets the same gain type, mode mask and time as the two hooks below, so an override can
    /// answer by the kind of dispel.
    /// </summary>
    public virtual bool OnDispelBuffCheck(
        Unit caster, Vector3 casterFromPos, BuffGainType gainType, BuffGetMode getModeMask, float time, IDamageSource? damageSource) =>
        false;

    /// <summary>
    /// The dispelled buffs come as a list object, not as a copy made here; an override that changes
    /// it changes it for whoever else holds it.
    /// </summary>
    public virtual void OnDispelBuffOn(
        Unit target, Vector3 casterFromPos, BuffGainType gainType, BuffGetMode getModeMask, float time, List<Buff> dispelled,
        IDamageSource? damageSource)
    { }

    public virtual void OnDispelBuffBy(
        Unit caster, Vector3 casterFromPos, BuffGainType gainType, BuffGetMode getModeMask, float time, List<Buff> dispelled,
        IDamageSource? damageSource)
    { }

    /// <summary>
    /// Unlike the other bans, this one hands its On and By hooks the list of interrupted skills.
    /// </summary>
    public virtual bool OnForbidSkillCheck(Unit caster, Vector3 casterFromPos, float time, IDamageSource? damageSource) => false;
    public virtual void OnForbidSkillOn(Unit target, Vector3 casterFromPos, float time, List<Skill> interrupted,
        IDamageSource? damageSource)
    { }
    public virtual void OnForbidSkillBy(Unit caster, Vector3 casterFromPos, float time, List<Skill> interrupted,
        IDamageSource? damageSource)
    { }

    public virtual bool OnForbidMoveCheck(Unit caster, Vector3 casterFromPos, float time, IDamageSource? damageSource) => false;
    public virtual void OnForbidMoveOn(Unit target, Vector3 casterFromPos, float time, IDamageSource? damageSource) { }
    public virtual void OnForbidMoveBy(Unit caster, Vector3 casterFromPos, float time, IDamageSource? damageSource) { }

    public virtual bool OnForbidMedicCheck(Unit caster, Vector3 casterFromPos, float time, IDamageSource? damageSource) => false;
    public virtual void OnForbidMedicOn(Unit target, Vector3 casterFromPos, float time, IDamageSource? damageSource) { }
    public virtual void OnForbidMedicBy(Unit caster, Vector3 casterFromPos, float time, IDamageSource? damageSource) { }

    public virtual bool OnForbidWeaponCheck(Unit caster, Vector3 casterFromPos, float time, IDamageSource? damageSource) => false;
    public virtual void OnForbidWeaponOn(Unit target, Vector3 casterFromPos, float time, IDamageSource? damageSource) { }
    public virtual void OnForbidWeaponBy(Unit caster, Vector3 casterFromPos, float time, IDamageSource? damageSource) { }
}
