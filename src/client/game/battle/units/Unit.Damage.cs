using System.Diagnostics.CodeAnalysis;

namespace Game;

/// <content>Damage and heals that reach its hull.</content>
public abstract partial class Unit
{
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
}
