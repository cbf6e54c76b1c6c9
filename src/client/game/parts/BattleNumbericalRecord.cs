/*
 * Offers separate calls for forbidden skills, movement, heals and weapons and for a dispelled
 * buff, with identical parameter lists. The method name alone tells the outcomes apart, so a call
 * to the wrong one still compiles. The unit and its caster also share a type, so check their
 * order; the damage source may be null.
 */
namespace Game;

/// <summary>Turns what happens to units into floating numbers and words.</summary>
public static partial class BattleNumbericalRecord
{
    public static void CreateForbidSkill(Unit unit, Vector3 casterFromPos, Unit caster, float time, bool showTextPop, IDamageSource? damageSource) => throw new NotImplementedException();
    public static void CreateForbidMove(Unit unit, Vector3 casterFromPos, Unit caster, float time, bool showTextPop, IDamageSource? damageSource) => throw new NotImplementedException();
    public static void CreateForbidMedic(Unit unit, Vector3 casterFromPos, Unit caster, float time, bool showTextPop, IDamageSource? damageSource) => throw new NotImplementedException();
    public static void CreateForbidWeapon(Unit unit, Vector3 casterFromPos, Unit caster, float time, bool showTextPop, IDamageSource? damageSource) => throw new NotImplementedException();
    public static void CreateDispelBuff(Unit unit, Vector3 casterFromPos, Unit caster, float time, bool showTextPop, IDamageSource? damageSource) => throw new NotImplementedException();
}
