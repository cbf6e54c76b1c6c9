/*
 * Passes orders to whatever hull and weapon handlers have subscribed through the Reg methods, and
 * applies the effects by which other units forbid this one to shoot, heal, move or use skills, or
 * strip its buffs. An order is either delivered at once or dropped; none is queued, and the sender
 * isn't told. Each hostile effect first asks the unit's own buffList, which can refuse it, and
 * then informs this unit's buffs, the caster's buffs and the damage source, in that order.
 */
namespace Game;

/// <content>The orders of the AI, which the unit hands on to hull and weapons, and what others forbid it.</content>
public abstract partial class Unit
{
    /// <summary>
    /// Null while nobody subscribes, hence the ?. at each call. LetGo doesn't touch these events
    /// itself, unlike deathListeners.
    /// </summary>
    private event UnitFireDelegate? onFire;
    private event UnitMoveDelegate? onMove;
    private event UnitFaceToDelegate? onFaceTo;
    private event UnitMoveToDelegate? onMoveTo;
    private event UnitAimToDelegate? onAimTo;
    private event UnitAimTargetDelegate? onAimTarget;

    /// <summary>
    /// Guards firing, facing and aiming. Move and MoveTo test only inTelport, so they mustn't be
    /// switched to this.
    /// </summary>
    private bool takesCommands => isAlive && !inTelport;

    public void Fire(FireControl fire)
    {
        if (takesCommands) onFire?.Invoke(fire);
    }

    public void FaceTo(Vector3 dir)
    {
        if (takesCommands) onFaceTo?.Invoke(dir);
    }

    public virtual void AimTo(Vector3 dir)
    {
        if (takesCommands) onAimTo?.Invoke(dir);
    }

    public void AimTarget(Unit? target)
    {
        // A null target is handed on too, so subscribers must cope with it.
        if (takesCommands) onAimTarget?.Invoke(target);
    }

    /// <summary>Also heeded before the unit is valid.</summary>
    public void Move(MoveControl mode)
    {
        if (!inTelport) onMove?.Invoke(mode);
    }

    /// <summary>
    /// A z of 1 means go to the point, 0 stop, below 0 stop with the flames shut down; heeded also before the unit is valid.
    /// </summary>
    public void MoveTo(Vector3 destPos)
    {
        if (!inTelport) onMoveTo?.Invoke(destPos);
    }

    /// <summary>A weapon tells of a shot, or of the start or end of sustained fire.</summary>
    public void OnFire(Weapon weapon, bool sustained, bool startOrEnd) => buffList.OnFire(weapon, sustained, startOrEnd);

    /// <summary>Hulls and weapons subscribe at every recalculation, and never twice.</summary>
    public void RegFire(UnitFireDelegate call, bool isReg)
    {
        // Removing a handler that isn't there does nothing, so this is harmless the first time.
        // Handlers match by object and method; to unsubscribe, pass the same pair again.
        // Subscribing anew moves the handler to the end of the call order.
        onFire -= call;
        if (isReg) onFire += call;
    }

    public void RegMove(UnitMoveDelegate call, bool isReg)
    {
        onMove -= call;
        if (isReg) onMove += call;
    }

    public void RegFaceTo(UnitFaceToDelegate call, bool isReg)
    {
        onFaceTo -= call;
        if (isReg) onFaceTo += call;
    }

    public void RegMoveTo(UnitMoveToDelegate call, bool isReg)
    {
        onMoveTo -= call;
        if (isReg) onMoveTo += call;
    }

    public void RegAimTo(UnitAimToDelegate call, bool isReg)
    {
        onAimTo -= call;
        if (isReg) onAimTo += call;
    }

    public void RegAimTarget(UnitAimTargetDelegate call, bool isReg)
    {
        onAimTarget -= call;
        if (isReg) onAimTarget += call;
    }

    /// <summary>
    /// The caster must not be null, as its buffs are told without a check; damageSource may be.
    /// </summary>
    public void ForbidWeapon(Unit caster, Vector3 casterFromPos, float time, bool showTextPop, IDamageSource? damageSource)
    {
        // A refusal ends it all: no text, no listeners, no time.
        if (buffList.OnForbidWeaponCheck(caster, casterFromPos, time, damageSource)) return;
        if (showTextPop) BattleNumbericalRecord.CreateForbidWeapon(this);
        // Only a unit that isn't forbidden yet tells the listeners. The text above appears at each
        // accepted call, even if the time then stays as it was.
        if (!isForbidWeapon)
        {
            buffList.OnForbidWeaponBy(caster, casterFromPos, time, damageSource);
            caster.buffList.OnForbidWeaponOn(this, casterFromPos, time, damageSource);
            damageSource?.OnForbidWeaponOn(this);
        }
        // Comes after the listeners, so they still find the old time, and a longer one set by them
        // is kept.
        Lengthen(ref forbidWeaponTime, time, nameof(ForbidWeapon));
    }

    /// <summary>
    /// Takes the same path as ForbidWeapon, but with its own check, flag and timer, so one ban
    /// doesn't lengthen another.
    /// </summary>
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
            // Has to come before the listeners, since all three are given what was interrupted. It
            // is skipped while a ban already holds; then only forbidSkillTime can grow.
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
        // Times don't add up: with 3 left, a new 5 gives 5, not 8, and a new 2 changes nothing and
        // shows no icon.
        if (time <= 0 || time <= timer) return;
        timer = time;
        // The icon's name is the calling method's name through nameof, so renaming such a method
        // changes it. Units without a QXUnitAI get the time but no icon.
        if (sceneObject.Get<QXUnitAI>() is { } ai) ai.HpBarIconShow(icon, "");
    }

    public void DispelBuff(
        Unit caster, Vector3 casterFromPos, BuffGainType buffGainType, BuffGetMode buffGetModeMask, float time, bool showTextPop,
        IDamageSource? damageSource)
    {
        if (buffList.OnDispelBuffCheck(caster, casterFromPos, buffGainType, buffGetModeMask, time, damageSource)) return;
        if (showTextPop) BattleNumbericalRecord.CreateDispelBuff(this);
        // Runs before the listeners because they receive its result. Unlike the bans, there is no
        // flag to test, so they hear of each dispel that wasn't refused.
        var dispelled = buffList.Dispel(buffGainType, buffGetModeMask, time);
        buffList.OnDispelBuffBy(caster, casterFromPos, buffGainType, buffGetModeMask, time, dispelled, damageSource);
        caster.buffList.OnDispelBuffOn(this, casterFromPos, buffGainType, buffGetModeMask, time, dispelled, damageSource);
        damageSource?.OnDispelBuffOn(this, dispelled);
    }

    public bool CheckIsInDispelDisable(BuffGainType buffGainType, BuffGetMode buffGetMode) =>
        buffList.CheckIsInDispelDisable(buffGainType, buffGetMode);
    public void RecalcBuff() => buffList.Recalc();
    /// <summary>
    /// The cancel calls go straight to buffList: unlike DispelBuff, they ask no check here, show no
    /// text and tell no caster.
    /// </summary>
    public void CancelBuff(Buff buff) => buffList.Cancel(buff);
    public void CancelBuff(string buffName) => buffList.Cancel(buffName);
    public void CancelBuffLike(string buffName, bool all) => buffList.CancelLike(buffName, all);
    public void CancelBuffWithType(string buffTypeName) => buffList.CancelWithType(buffTypeName);
}
