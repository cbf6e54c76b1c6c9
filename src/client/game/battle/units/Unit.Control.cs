namespace Game;

/// <content>What others forbid it, and the buffs that they take from it.</content>
public abstract partial class Unit
{
    public void ForbidWeapon(Unit caster, Vector3 casterFromPos, float time, bool showTextPop, IDamageSource? damageSource)
    {
        if (buffList.OnForbidWeaponCheck(caster, casterFromPos, time, damageSource)) return;
        if (showTextPop) BattleNumbericalRecord.CreateForbidWeapon(this);
        if (!isForbidWeapon)
        {
            buffList.OnForbidWeaponBy(caster, casterFromPos, time, damageSource);
            caster.buffList.OnForbidWeaponOn(this, casterFromPos, time, damageSource);
            damageSource?.OnForbidWeaponOn(this);
        }
        Lengthen(ref forbidWeaponTime, time, nameof(ForbidWeapon));
    }

    public void ForbidMedic(Unit caster, Vector3 casterFromPos, float time, bool showTextPop, IDamageSource? damageSource)
    {
        if (buffList.OnForbidMedicCheck(caster, casterFromPos, time, damageSource)) return;
        if (showTextPop) BattleNumbericalRecord.CreateForbidMedic(this);
        if (!isForbidMedic)
        {
            buffList.OnForbidMedicBy(caster, casterFromPos, time, damageSource);
            caster.buffList.OnForbidMedicOn(this, casterFromPos, time, damageSource);
            damageSource?.OnForbidMedicOn(this);
        }
        Lengthen(ref forbidMedicTime, time, nameof(ForbidMedic));
    }

    public void ForbidMove(Unit caster, Vector3 casterFromPos, float time, bool showTextPop, IDamageSource? damageSource)
    {
        if (buffList.OnForbidMoveCheck(caster, casterFromPos, time, damageSource)) return;
        if (showTextPop) BattleNumbericalRecord.CreateForbidMove(this);
        if (!isForbidMove)
        {
            buffList.OnForbidMoveBy(caster, casterFromPos, time, damageSource);
            caster.buffList.OnForbidMoveOn(this, casterFromPos, time, damageSource);
            damageSource?.OnForbidMoveOn(this);
        }
        Lengthen(ref forbidMoveTime, time, nameof(ForbidMove));
    }

    /// <summary>Also interrupts the skills that are being cast.</summary>
    public void ForbidSkill(Unit caster, Vector3 casterFromPos, float time, bool showTextPop, IDamageSource? damageSource)
    {
        if (buffList.OnForbidSkillCheck(caster, casterFromPos, time, damageSource)) return;
        if (showTextPop) BattleNumbericalRecord.CreateForbidSkill(this);
        if (!isForbidSkill)
        {
            var interrupted = skillList.Forbid(time);
            buffList.OnForbidSkillBy(caster, casterFromPos, time, interrupted, damageSource);
            caster.buffList.OnForbidSkillOn(this, casterFromPos, time, interrupted, damageSource);
            damageSource?.OnForbidSkillOn(this, interrupted);
        }
        Lengthen(ref forbidSkillTime, time, nameof(ForbidSkill));
    }

    /// <summary>A second effect of a kind can make the first one longer, never shorter.</summary>
    private void Lengthen(ref float timer, float time, string icon)
    {
        if (time <= 0 || time <= timer) return;
        timer = time;
        if (sceneObject.Get<QXUnitAI>() is { } ai) ai.HpBarIconShow(icon, "");
    }

    public void DispelBuff(
        Unit caster, Vector3 casterFromPos, BuffGainType buffGainType, BuffGetMode buffGetModeMask, float time, bool showTextPop,
        IDamageSource? damageSource)
    {
        if (buffList.OnDispelBuffCheck(caster, casterFromPos, buffGainType, buffGetModeMask, time, damageSource)) return;
        if (showTextPop) BattleNumbericalRecord.CreateDispelBuff(this);
        var dispelled = buffList.Dispel(buffGainType, buffGetModeMask, time);
        buffList.OnDispelBuffBy(caster, casterFromPos, buffGainType, buffGetModeMask, time, dispelled, damageSource);
        caster.buffList.OnDispelBuffOn(this, casterFromPos, buffGainType, buffGetModeMask, time, dispelled, damageSource);
        damageSource?.OnDispelBuffOn(this, dispelled);
    }

    public bool CheckIsInDispelDisable(BuffGainType buffGainType, BuffGetMode buffGetMode) =>
        buffList.CheckIsInDispelDisable(buffGainType, buffGetMode);
    public void RecalcBuff() => buffList.Recalc();
    public void CancelBuff(Buff buff) => buffList.Cancel(buff);
    public void CancelBuff(string buffName) => buffList.Cancel(buffName);
    public void CancelBuffLike(string buffName, bool all) => buffList.CancelLike(buffName, all);
    public void CancelBuffWithType(string buffTypeName) => buffList.CancelWithType(buffTypeName);
}
