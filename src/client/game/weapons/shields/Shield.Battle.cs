/*
 * Runs the hit points of a shield in battle. TakeDamage lowers curHp and calls Broken when a hit
 * takes all that is left; from then on inRepiar lets hits through and OnStep goes to Repair, until
 * curHp reaches hp and RepairComplete brings the shield back. Regeneration and repair share the
 * timer m_RTimer, so a hit can hold the next gain off.
 */
namespace Game;

/// <content>Takes hits and heals, regenerates, breaks and comes back.</content>
public partial class Shield
{
    /// <summary>What a broken shield without regeneration still gains in a step.</summary>
    private const float slowestRepair = 2.5f;

    public virtual bool IsWork() => curHp >= 1 && !inRepiar && shieldActive;

    /// <summary>Takes a hit and returns the damage that passes through.</summary>
    public virtual int TakeDamage(
        Unit? attacker, TargetPick target, Vector3 attackFromPos, AttackInfo info, bool crit, int damage, IDamageSource? damageSource)
    {
        // Invincibility is tested before inRepiar, so it stops a hit in either state.
        if (!Common.isInBattle || shieldDisable || damage < 1 || _invincible) return 0;
        if (inRepiar) return damage;
        // curHp stays as it is: at 30 percent, a hit of 200 lets 60 through.
        if (isDamageByDown) return Numbers.Truncate(ConfigBattleCalc._.ShieldDamageByDownPercent * damage * 0.01f);
        var real = AttackCalc.DamageOnShield(unit!, this, attacker, target, attackFromPos, info, crit, damage, damageSource);
        OnTakeDamageEffect(attacker, target, attackFromPos, info, crit, damage, damageSource, real);
        // Taking exactly the last points breaks the shield too: with curHp 50, a real of 50 passes
        // on 0 and a real of 80 passes on 30.
        if (real > 0 && real >= curHp)
        {
            // Has to be worked out before Broken sets curHp to 0.
            var overflow = real - curHp;
            Broken(target.point, showEffect: true, showTextPop: true);
            return overflow;
        }
        if (real > 0) m_RTimer = ConfigBattleCalc.shieldRecoveryStopOnDamage;
        curHp = Math.Min(hp, curHp - real);
        return 0;
    }

    public virtual void TakeMedic(
        Unit? caster, Vector3 medicFromPos, MedicInfo info, bool crit, int medicHp, bool enableExtraMedic, bool showTextPop,
        IMedicSource? medicSource)
    {
        if (!Common.isInBattle || shieldDisable || medicHp < 1 || _invincible) return;
        // Only a heal with medicInRepair reaches a shield that is down or empty.
        if (!info.medicInRepair && (inRepiar || curHp < 1)) return;
        var real = MedicCalc.MedicOnShield(unit!, this, medicFromPos, info, caster, crit, medicHp, enableExtraMedic,
            showTextPop, medicSource);
        OnTakeMedicEffect(caster, medicFromPos, info, crit, medicHp, medicSource, real);
        if (real == 0) return;
        curHp = Math.Min(hp, curHp + real);
        // A heal that fills the shield ends the repair at once, without waiting for a tick.
        if (inRepiar && curHp == hp) RepairComplete();
    }

    protected virtual void OnTakeDamageEffect(
        Unit? attacker, TargetPick target, Vector3 attackFromPos, AttackInfo info, bool crit, int damage, IDamageSource? damageSource,
        int realDamage)
    { }

    protected virtual void OnTakeMedicEffect(
        Unit? caster, Vector3 medicFromPos, MedicInfo info, bool crit, int medicHp, IMedicSource? medicSource, int realMedicHp)
    { }

    protected override void OnStep()
    {
        if (KestGlobal.pause || shieldDisable || unit!.isForbidMedic) return;
        if (inRepiar)
        {
            Repair();
            return;
        }
        // Catches a curHp that fell below 1 by another way than TakeDamage.
        if (curHp < 1) Broken(sceneObject.position, showEffect: true, showTextPop: true);
        // An rpsBuffed of 25 gives 12 a tick, as 12.5 is truncated.
        if (rps >= 1 && IsTick()) curHp = Math.Min(hp, curHp + Numbers.Truncate(rpsBuffed * RECOVERY_CYCLE));
    }

    private void Repair()
    {
        if (!IsTick()) return;
        // An rpsBuffed of 20 gives 10 here, one below 1 gives 2.5; the factor is applied after
        // that.
        var gain = rpsBuffed < 1 ? slowestRepair : rpsBuffed * RECOVERY_CYCLE;
        curHp += Numbers.Truncate(gain * ConfigBattleCalc.shieldRecoveryFactorInRepair);
        if (curHp >= hp) RepairComplete();
    }

    private bool IsTick()
    {
        m_RTimer -= Time.step;
        if (m_RTimer >= 0) return false;
        // Adding the cycle keeps the overshoot: from 0.5 with steps of 0.2 the timer goes to 0.3,
        // 0.1 and -0.1, ticks, and goes on from 0.4.
        m_RTimer += RECOVERY_CYCLE;
        return true;
    }

    public virtual void Broken(Vector3 attackPos, bool showEffect, bool showTextPop)
    {
        if (!shieldActive) return;
        // Comes before the test of inRepiar, so breaking a shield in repair throws its progress
        // away but shows no second effect.
        curHp = 0;
        if (inRepiar) return;
        inRepiar = true;
        m_RTimer = RECOVERY_CYCLE;
        EnableCollider(false);
        if (showTextPop)
        {
            var text = KestLocalization.GetScene("ShieldBroken");
            BattleTextPopManager.DrawBadState(text, unit!.playerId, attackPos, crit: false, unit.boundRadius);
        }
        if (showEffect && DisplayEffectDetailOption.shieldBrokenEffect) Explode(unit!);
        unit!.buffList.OnShieldDestroy();
    }

    private static void Explode(Unit unit)
    {
        var color = Common.factions[unit.faction].mainColor;
        EffectManager.CreateEffect("ShieldExplode", unit.unitSizeName, unit.style, unit.position, null, color, null);
        if (unit.isVeryLarge) EffectManager.CreateEffect("ScreenBlink", "Lightning", unit.style, Vector3.zero, null, null);
    }

    public virtual void RepairComplete()
    {
        // A switched-off shield is filled as well, but keeps its inRepiar and raises no text or
        // buff event.
        curHp = hp;
        if (!shieldActive) return;
        inRepiar = false;
        m_RTimer = RECOVERY_CYCLE;
        EnableCollider(true);
        var text = KestLocalization.GetScene("ShieldRepair");
        BattleTextPopManager.DrawGoodState(text, unit!.playerId, sceneObject.position, crit: false, unit.boundRadius);
        unit.buffList.OnShieldRecovery();
    }
}
