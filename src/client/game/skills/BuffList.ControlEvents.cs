/*
 * Holds the entries by which a unit's buffs hear of dispels and of bans on skills, moves, healing
 * and weapons. Each kind has a Check, which returns a bool to its caller, and an On and a By form,
 * which return nothing. On names the target and By the caster, so the two forms address opposite
 * sides of one event. The matching flags in Buff and BuffList tell which of these families are in
 * use.
 */
namespace Game;

public sealed partial class BuffList
{
    /// <summary>
    /// The mask has the same type as the mode stored in a buff, BuffGetMode; damageSource may be
    /// null, the caster may not.
    /// </summary>
    public bool OnDispelBuffCheck(
        Unit caster, Vector3 casterFromPos, BuffGainType gainType, BuffGetMode getModeMask, float time, IDamageSource? damageSource) => throw new NotImplementedException();

    /// <summary>
    /// A list that came from Dispel is good only until the next dispel, so whoever wants to keep
    /// dispelled has to copy it.
    /// </summary>
    public void OnDispelBuffOn(
        Unit target, Vector3 casterFromPos, BuffGainType gainType, BuffGetMode getModeMask, float time, List<Buff> dispelled, IDamageSource? damageSource) => throw new NotImplementedException();

    public void OnDispelBuffBy(
        Unit caster, Vector3 casterFromPos, BuffGainType gainType, BuffGetMode getModeMask, float time, List<Buff> dispelled, IDamageSource? damageSource) => throw new NotImplementedException();

    public bool OnForbidSkillCheck(Unit caster, Vector3 casterFromPos, float time, IDamageSource? damageSource) => throw new NotImplementedException();
    /// <summary>
    /// The list is passed by reference: a change to interrupted is seen by everyone who holds it.
    /// </summary>
    public void OnForbidSkillOn(Unit target, Vector3 casterFromPos, float time, List<Skill> interrupted, IDamageSource? damageSource) => throw new NotImplementedException();
    public void OnForbidSkillBy(Unit caster, Vector3 casterFromPos, float time, List<Skill> interrupted, IDamageSource? damageSource) => throw new NotImplementedException();

    /// <summary>
    /// The flag for this family is forbidMoveEffect in the buff but haForbidsMoveEffect in the
    /// list, so a search for hasForbid misses it.
    /// </summary>
    public bool OnForbidMoveCheck(Unit caster, Vector3 casterFromPos, float time, IDamageSource? damageSource) => throw new NotImplementedException();
    public void OnForbidMoveOn(Unit target, Vector3 casterFromPos, float time, IDamageSource? damageSource) => throw new NotImplementedException();
    public void OnForbidMoveBy(Unit caster, Vector3 casterFromPos, float time, IDamageSource? damageSource) => throw new NotImplementedException();

    public bool OnForbidMedicCheck(Unit caster, Vector3 casterFromPos, float time, IDamageSource? damageSource) => throw new NotImplementedException();
    public void OnForbidMedicOn(Unit target, Vector3 casterFromPos, float time, IDamageSource? damageSource) => throw new NotImplementedException();
    public void OnForbidMedicBy(Unit caster, Vector3 casterFromPos, float time, IDamageSource? damageSource) => throw new NotImplementedException();

    public bool OnForbidWeaponCheck(Unit caster, Vector3 casterFromPos, float time, IDamageSource? damageSource) => throw new NotImplementedException();
    public void OnForbidWeaponOn(Unit target, Vector3 casterFromPos, float time, IDamageSource? damageSource) => throw new NotImplementedException();
    public void OnForbidWeaponBy(Unit caster, Vector3 casterFromPos, float time, IDamageSource? damageSource) => throw new NotImplementedException();
}
