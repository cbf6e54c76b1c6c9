/*
 * Gives other code a way to hinder a unit and to ask about or cancel its buffs without touching
 * the buff list. The buff calls keep no state here: each passes its arguments unchanged to
 * buffList, whose answer or effect is the result.
 */
namespace Game;

public abstract partial class Unit
{
    public void ForbidWeapon(Unit caster, Vector3 casterFromPos, float time, bool showTextPop, IDamageSource? damageSource) => throw new NotImplementedException();
    public void ForbidMedic(Unit caster, Vector3 casterFromPos, float time, bool showTextPop, IDamageSource? damageSource) => throw new NotImplementedException();
    public void ForbidSkill(Unit caster, Vector3 casterFromPos, float time, bool showTextPop, IDamageSource? damageSource) => throw new NotImplementedException();
    public void ForbidMove(Unit caster, Vector3 casterFromPos, float time, bool showTextPop, IDamageSource? damageSource) => throw new NotImplementedException();

    public void DispelBuff(
        Unit caster, Vector3 casterFromPos, BuffGainType buffGainType, BuffGetMode buffGetModeMask, float time, bool showTextPop,
        IDamageSource? damageSource) => throw new NotImplementedException();

    public bool CheckIsInDispelDisable(BuffGainType buffGainType, BuffGetMode buffGetMode) => buffList.CheckIsInDispelDisable(buffGainType, buffGetMode);
    public void RecalcBuff() => buffList.Recalc();
    /// <summary>
    /// Picks out one buff by its object, while the overload below goes by name.
    /// </summary>
    public void CancelBuff(Buff buff) => buffList.Cancel(buff);
    public void CancelBuff(string buffName) => buffList.Cancel(buffName);
    /// <summary>
    /// The flag goes on to the list as it is, so how many matches are cancelled is decided there.
    /// </summary>
    public void CancelBuffLike(string buffName, bool all) => buffList.CancelLike(buffName, all);
    public void CancelBuffWithType(string buffTypeName) => buffList.CancelWithType(buffTypeName);
}
