using System.Diagnostics.CodeAnalysis;

namespace Game;

/// <content>
/// Damage and heals that reach the hull, the death of the unit, its way back into the pool, and what is told of all that.
/// </content>
public abstract partial class Unit
{
    // A list, since combining delegates anew for each life would leave garbage.
    private readonly List<UnitDieDelegate> deathListeners = [];

    /// <summary>Frees the unit a little after its death, whatever that sets off.</summary>
    private Tween lateFree;

    private static bool Lives([NotNullWhen(true)] Unit? unit) => unit != null && unit.isAlive;

    /// <summary>Takes what shield and armour have let through.</summary>
    public virtual void TakeDamage(
        Unit? attacker, TargetPick target, Vector3 attackFromPos, AttackInfo info, bool crit, int damage, bool overflow,
        IDamageSource? damageSource)
    {
        if (!Common.isInBattle || !isAlive) return;
        var realDamage = AttackCalc.DamageOnUnit(this, attacker, target, attackFromPos, info, crit, damage, overflow, damageSource);
        OnTakeDamageEffect(attacker, target, attackFromPos, info, crit, damage, damageSource, realDamage);

        // A buff may have ended the unit when it heard of the hit.
        if (realDamage == 0 || isDie) return;
        if (realDamage > 0) m_RTimer = ConfigBattleCalc.unitRecoveryStopOnDamage;
        curHp = AfterDamage(curHp, realDamage);
        if (curHp < 1) CreditKill(attacker);
    }

    /// <summary>What is left of some hit points; damage below 0 heals, up to the unit's most.</summary>
    protected int AfterDamage(int left, int realDamage) =>
        realDamage < 0 ? Math.Min(hp, left - realDamage) : Math.Max(0, left - realDamage);

    /// <summary>Tells the attacker of its kill, and those who have helped.</summary>
    protected void CreditKill(Unit? attacker)
    {
        if (Lives(attacker)) attacker.OnKillEnemy(this);
        for (var i = 0; i < unitTakeDamage.Count; i++)
            if (unitTakeDamage[i] != attacker && Lives(unitTakeDamage[i])) unitTakeDamage[i].OnKillAssist(this);
    }

    public void TakeMedic(
        Unit? caster, Vector3 medicFromPos, MedicInfo info, bool crit, int medicHp, bool enableExtraMedic, bool showTextPop,
        IMedicSource? medicSource)
    {
        if (!Common.isInBattle || !isAlive || medicHp <= 0) return;
        var realMedicHp =
            MedicCalc.MedicOnUnit(this, medicFromPos, info, caster, crit, medicHp, enableExtraMedic, showTextPop, medicSource);
        OnTakeMedicEffect(caster, medicFromPos, info, crit, medicHp, medicSource, realMedicHp);
        if (realMedicHp != 0 && !isDie) curHp = Math.Min(hp, curHp + realMedicHp);
    }

    protected virtual void OnTakeDamageEffect(
        Unit? attacker, TargetPick target, Vector3 attackFromPos, AttackInfo info, bool crit, int damage, IDamageSource? damageSource,
        int realDamage)
    { }

    protected virtual void OnTakeMedicEffect(
        Unit? caster, Vector3 medicFromPos, MedicInfo info, bool crit, int medicHp, IMedicSource? medicSource, int realMedicHp)
    { }

    public virtual void OnKillEnemy(Unit unitKilled) { }
    public virtual void OnKillAssist(Unit unitKilled) { }

    public event UnitDieDelegate onDie
    {
        add => deathListeners.Add(value);
        remove => deathListeners.Remove(value);
    }

    private Action freeIfThere => field ??= () => this.Living()?.Free();

    /// <summary>Dies, unless a buff keeps it alive.</summary>
    public virtual void Die()
    {
        // The buffs that are asked may end it themselves.
        if (isDie || buffList.OnDyingCheck() || isDie) return;
        state = UnitState.Dying;
        dieTime = Time.now;
        curHp = 0;
        UnitManager.Die(this);
        if (sceneObject.Get<AOEHolder>() is { } holder) DieInArea(holder);
        else DieInExplosion();
    }

    private void DieInExplosion()
    {
        // First of all, so that the unit is freed whatever its death sets off.
        lateFree = Tweens.Call(lateFreeDelay, freeIfThere);
        using var listeners = CopyDeathListeners();
        Explode();
        buffList.OnDie();
        TellDeath(listeners.list);
        DropItems();
    }

    private void DieInArea(AOEHolder holder)
    {
        try
        {
            holder.StartAOE();
            DropItems();
            using var listeners = CopyDeathListeners();
            TellDeath(listeners.list);
            buffList.OnDie();
        }
        finally
        {
            Free();
        }
    }

    private Scratch<UnitDieDelegate> CopyDeathListeners()
    {
        var copy = Scratch<UnitDieDelegate>.Rent();
        copy.list.AddRange(deathListeners);
        return copy;
    }

    /// <summary>Each listener hears of it, even if one before has failed or has freed the unit.</summary>
    private void TellDeath(List<UnitDieDelegate> listeners)
    {
        foreach (var listener in listeners)
            Guarded.Run(nameof(onDie), (listener, unit: this), static it => it.listener(it.unit));
    }

    protected virtual void Explode() { }

    private void DropItems()
    {
        if (sceneObject.Get<QXItemDropper>() is { } dropper) dropper.Drop();
    }

    /// <summary>Goes back to the unit manager, after a death or without one.</summary>
    public void Free()
    {
        if (LetGo()) UnitManager.Free(this);
    }

    /// <summary>Frees the unit so that it can be taken from the pool again at once.</summary>
    public void ForceFree()
    {
        if (LetGo()) UnitManager.ForceFree(this);
    }

    private bool LetGo()
    {
        if (isFree) return false;
        EndTeleport();
        state = UnitState.Free;
        freeTime = Time.now;
        curHp = 0;
        lateFree.Kill();
        deathListeners.Clear();
        channel = -1;
        unitTakeDamage.Clear();
        unitMedic.Clear();
        LetEffectsGo();
        if (model != null) model.Free();
        buffList.Clear();
        skillList.Free();
        return true;
    }

    /// <summary>Effects are used again by others, so it must keep none for its next life.</summary>
    protected virtual void LetEffectsGo() { }

    private void EndTeleport()
    {
        if (!inTelport) return;
        sceneObject.localScale = new Vector3(orignScale.x, orignScale.y, sceneObject.localScale.z);
        inTelport = false;
        Tweens.Kill(sceneObject);
    }

    /// <summary>Frees the unit and strips it for its destruction.</summary>
    public virtual void Delete()
    {
        if (!isFree) Free();
        hp = 0;
        defence = 0;
        level = 1;
        star = 0;
        Destroy(shield);
        skillList.Delete();
    }

    public void OnDamageBy(
        Unit? attacker, TargetPick target, Vector3 attackFromPos, AttackInfo info, bool isCrit, int realDamage, ref int realDamageModify,
        IDamageSource? damageSource)
    {
        if (isAlive) buffList.OnDamageBy(attacker, target, attackFromPos, info, isCrit, realDamage, ref realDamageModify, damageSource);
        if (Remember(attacker, unitTakeDamage))
            attacker.buffList.OnDamageOn(target, attackFromPos, info, isCrit, realDamage, ref realDamageModify, damageSource);
        damageSource?.OnDamageOn(this, realDamageModify);
    }

    public void OnShieldDamageBy(
        Unit? attacker, TargetPick target, Vector3 attackFromPos, AttackInfo info, bool isCrit, int realDamage, ref int realDamageModify,
        IDamageSource? damageSource)
    {
        if (isAlive)
            buffList.OnShieldDamageBy(attacker, target, attackFromPos, info, isCrit, realDamage, ref realDamageModify, damageSource);
        if (Remember(attacker, unitTakeDamage))
            attacker.buffList.OnShieldDamageOn(target, attackFromPos, info, isCrit, realDamage, ref realDamageModify, damageSource);
        damageSource?.OnShieldDamageOn(this, realDamageModify);
    }

    public void OnArmorDamageBy(
        Unit? attacker, TargetPick target, Vector3 attackFromPos, AttackInfo info, bool isCrit, int realDamage, ref int realDamageModify,
        IDamageSource? damageSource)
    {
        if (isAlive)
            buffList.OnArmorDamageBy(attacker, target, attackFromPos, info, isCrit, realDamage, ref realDamageModify, damageSource);
        if (Remember(attacker, unitTakeDamage))
            attacker.buffList.OnArmorDamageOn(target, attackFromPos, info, isCrit, realDamage, ref realDamageModify, damageSource);
        damageSource?.OnArmorDamageOn(this, realDamageModify);
    }

    public void OnMedicBy(
        Unit? caster, Vector3 medicFromPos, MedicInfo info, bool isCrit, int realMedicHp, ref int realMedicHpModify,
        IMedicSource? medicSource)
    {
        if (isAlive) buffList.OnUnitMedicBy(caster, medicFromPos, info, isCrit, realMedicHp, ref realMedicHpModify, medicSource);
        if (Remember(caster, unitMedic))
            caster.buffList.OnUnitMedicOn(this, medicFromPos, info, isCrit, realMedicHp, ref realMedicHpModify, medicSource);
        medicSource?.OnUnitMedicOn(this, realMedicHpModify);
    }

    public void OnShieldMedicBy(
        Unit? caster, Vector3 medicFromPos, MedicInfo info, bool isCrit, int realMedicHp, ref int realMedicHpModify,
        IMedicSource? medicSource)
    {
        if (isAlive) buffList.OnShieldMedicBy(caster, medicFromPos, info, isCrit, realMedicHp, ref realMedicHpModify, medicSource);
        if (Remember(caster, unitMedic))
            caster.buffList.OnShieldMedicOn(this, medicFromPos, info, isCrit, realMedicHp, ref realMedicHpModify, medicSource);
        medicSource?.OnShieldMedicOn(this, realMedicHpModify);
    }

    public void OnArmorMedicBy(
        Unit? caster, Vector3 medicFromPos, MedicInfo info, bool isCrit, int realMedicHp, ref int realMedicHpModify,
        IMedicSource? medicSource)
    {
        if (isAlive) buffList.OnArmorMedicBy(caster, medicFromPos, info, isCrit, realMedicHp, ref realMedicHpModify, medicSource);
        if (Remember(caster, unitMedic))
            caster.buffList.OnArmorMedicOn(this, medicFromPos, info, isCrit, realMedicHp, ref realMedicHpModify, medicSource);
        medicSource?.OnArmorMedicOn(this, realMedicHpModify);
    }

    /// <summary>Notes who did it, once in a life; false when there is nobody alive to tell.</summary>
    private bool Remember([NotNullWhen(true)] Unit? other, List<Unit> list)
    {
        if (!Lives(other)) return false;
        if (isAlive && !list.Contains(other)) list.Add(other);
        return true;
    }
}
