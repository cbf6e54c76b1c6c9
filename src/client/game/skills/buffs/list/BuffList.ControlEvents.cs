/*
 * Passes dispels and the forbidding of skills, movement, healing and weapons on to the buffs of a
 * unit. Each effect has three events: a Check that returns a bool, an On that carries the target
 * and a By that carries the caster. One flag per effect gates all three, unlike attacks and heals,
 * which have separate flags for the two sides and a trigger flag in their info. The flags are only
 * read here, so a buff that overrides one of these methods goes unheard while the flag of its
 * effect is off.
 */
namespace Game;

/// <content>Dispels, and effects that forbid a unit to do something.</content>
public sealed partial class BuffList
{
    /// <summary>
    /// With the flag off the result is false and no buff is asked; otherwise the answer of Ask is
    /// returned as it is. gainType and getModeMask are handed on without being tested here, so the
    /// choice of what they cover lies elsewhere.
    /// </summary>
    public bool OnDispelBuffCheck(
        Unit caster, Vector3 casterFromPos, BuffGainType gainType, BuffGetMode getModeMask, float time, IDamageSource? damageSource) =>
        hasDispelBuffEffect && Ask((caster, casterFromPos, gainType, getModeMask, time, damageSource), static (buff, a) =>
            buff.OnDispelBuffCheck(a.caster, a.casterFromPos, a.gainType, a.getModeMask, a.time, a.damageSource));

    /// <summary>
    /// The list of dispelled buffs is passed as the same object, not a copy, so what one buff
    /// changes in it is seen by the caller and by buffs told later.
    /// </summary>
    public void OnDispelBuffOn(
        Unit target, Vector3 casterFromPos, BuffGainType gainType, BuffGetMode getModeMask, float time, List<Buff> dispelled,
        IDamageSource? damageSource)
    {
        if (hasDispelBuffEffect)
            Tell((target, casterFromPos, gainType, getModeMask, time, dispelled, damageSource), static (buff, a) =>
                buff.OnDispelBuffOn(a.target, a.casterFromPos, a.gainType, a.getModeMask, a.time, a.dispelled, a.damageSource));
    }

    /// <summary>
    /// Mirrors the On event with the caster in place of the target, and shares its flag: a list
    /// that hears one hears the other.
    /// </summary>
    public void OnDispelBuffBy(
        Unit caster, Vector3 casterFromPos, BuffGainType gainType, BuffGetMode getModeMask, float time, List<Buff> dispelled,
        IDamageSource? damageSource)
    {
        if (hasDispelBuffEffect)
            Tell((caster, casterFromPos, gainType, getModeMask, time, dispelled, damageSource), static (buff, a) =>
                buff.OnDispelBuffBy(a.caster, a.casterFromPos, a.gainType, a.getModeMask, a.time, a.dispelled, a.damageSource));
    }

    /// <summary>
    /// The check has no list of skills, as it only yields a yes or no; the interrupted skills come
    /// with the On and By events.
    /// </summary>
    public bool OnForbidSkillCheck(Unit caster, Vector3 casterFromPos, float time, IDamageSource? damageSource) =>
        hasForbidSkillEffect && Ask((caster, casterFromPos, time, damageSource), static (buff, a) =>
            buff.OnForbidSkillCheck(a.caster, a.casterFromPos, a.time, a.damageSource));

    /// <summary>
    /// The interrupted list is shared with the caller, so a buff that alters it alters the caller's
    /// list.
    /// </summary>
    public void OnForbidSkillOn(Unit target, Vector3 casterFromPos, float time, List<Skill> interrupted, IDamageSource? damageSource)
    {
        if (hasForbidSkillEffect)
            Tell((target, casterFromPos, time, interrupted, damageSource), static (buff, a) =>
                buff.OnForbidSkillOn(a.target, a.casterFromPos, a.time, a.interrupted, a.damageSource));
    }

    public void OnForbidSkillBy(Unit caster, Vector3 casterFromPos, float time, List<Skill> interrupted, IDamageSource? damageSource)
    {
        if (hasForbidSkillEffect)
            Tell((caster, casterFromPos, time, interrupted, damageSource), static (buff, a) =>
                buff.OnForbidSkillBy(a.caster, a.casterFromPos, a.time, a.interrupted, a.damageSource));
    }

    /// <summary>
    /// haForbidsMoveEffect is spelt unlike its neighbours but plays the same part for movement: all
    /// three movement events depend on it.
    /// </summary>
    public bool OnForbidMoveCheck(Unit caster, Vector3 casterFromPos, float time, IDamageSource? damageSource) =>
        haForbidsMoveEffect && Ask((caster, casterFromPos, time, damageSource), static (buff, a) =>
            buff.OnForbidMoveCheck(a.caster, a.casterFromPos, a.time, a.damageSource));

    /// <summary>
    /// Only the time and origin of the effect come along, as there is no list of things stopped,
    /// unlike with skills.
    /// </summary>
    public void OnForbidMoveOn(Unit target, Vector3 casterFromPos, float time, IDamageSource? damageSource)
    {
        if (haForbidsMoveEffect)
            Tell((target, casterFromPos, time, damageSource), static (buff, a) =>
                buff.OnForbidMoveOn(a.target, a.casterFromPos, a.time, a.damageSource));
    }

    public void OnForbidMoveBy(Unit caster, Vector3 casterFromPos, float time, IDamageSource? damageSource)
    {
        if (haForbidsMoveEffect)
            Tell((caster, casterFromPos, time, damageSource), static (buff, a) =>
                buff.OnForbidMoveBy(a.caster, a.casterFromPos, a.time, a.damageSource));
    }

    /// <summary>
    /// Concerns the forbidding of heals, not heals themselves; those pass through HearsMedicOn and
    /// HearsMedicBy and don't look at this flag.
    /// </summary>
    public bool OnForbidMedicCheck(Unit caster, Vector3 casterFromPos, float time, IDamageSource? damageSource) =>
        hasForbidMedicEffect && Ask((caster, casterFromPos, time, damageSource), static (buff, a) =>
            buff.OnForbidMedicCheck(a.caster, a.casterFromPos, a.time, a.damageSource));

    public void OnForbidMedicOn(Unit target, Vector3 casterFromPos, float time, IDamageSource? damageSource)
    {
        if (hasForbidMedicEffect)
            Tell((target, casterFromPos, time, damageSource), static (buff, a) =>
                buff.OnForbidMedicOn(a.target, a.casterFromPos, a.time, a.damageSource));
    }

    /// <summary>
    /// caster can't be null by its type here, whereas the By events of attacks and heals allow a
    /// missing source.
    /// </summary>
    public void OnForbidMedicBy(Unit caster, Vector3 casterFromPos, float time, IDamageSource? damageSource)
    {
        if (hasForbidMedicEffect)
            Tell((caster, casterFromPos, time, damageSource), static (buff, a) =>
                buff.OnForbidMedicBy(a.caster, a.casterFromPos, a.time, a.damageSource));
    }

    /// <summary>
    /// Short-circuits on the flag like the other checks, so false can mean either that no buff was
    /// asked or that Ask said no.
    /// </summary>
    public bool OnForbidWeaponCheck(Unit caster, Vector3 casterFromPos, float time, IDamageSource? damageSource) =>
        hasForbidWeaponEffect && Ask((caster, casterFromPos, time, damageSource), static (buff, a) =>
            buff.OnForbidWeaponCheck(a.caster, a.casterFromPos, a.time, a.damageSource));

    public void OnForbidWeaponOn(Unit target, Vector3 casterFromPos, float time, IDamageSource? damageSource)
    {
        if (hasForbidWeaponEffect)
            Tell((target, casterFromPos, time, damageSource), static (buff, a) =>
                buff.OnForbidWeaponOn(a.target, a.casterFromPos, a.time, a.damageSource));
    }

    /// <summary>
    /// Target and caster are both of type Unit, so a mix-up of the On and By events would still
    /// compile; the tuple names are what tells them apart.
    /// </summary>
    public void OnForbidWeaponBy(Unit caster, Vector3 casterFromPos, float time, IDamageSource? damageSource)
    {
        if (hasForbidWeaponEffect)
            Tell((caster, casterFromPos, time, damageSource), static (buff, a) =>
                buff.OnForbidWeaponBy(a.caster, a.casterFromPos, a.time, a.damageSource));
    }
}
