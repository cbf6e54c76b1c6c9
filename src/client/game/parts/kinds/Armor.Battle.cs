/*
 * Runs a plate through a battle as a cycle of two states, whole and in repair, held in curArmorHp
 * and inRepiar. Hits come in through TakeDamage and healing through TakeMedic, while OnStep breaks
 * a plate that has run out of hit points, mends a broken one and regenerates a whole one. Broken
 * and RepairComplete switch between the states and restart m_RTimer, the countdown that repair and
 * regeneration share. The attributes must be calculated before OnStart or Reinit, which fill the
 * plate from them.
 */
namespace Game;

/// <content>Soaks hits, breaks, and repairs itself.</content>
public partial class Armor
{
    /// <summary>What a broken plate without regeneration still gains in a step.</summary>
    private const float slowestRepair = 2.5f;

    public bool IsWork() => curArmorHp >= 1 && !inRepiar;

    /// <summary>Breaks it in the next frame.</summary>
    public void DestoryArmor() => curArmorHp = 0;

    protected override void OnStart() => curArmorHp = armorHp;

    /// <summary>Makes the plate of a unit from the pool as good as new.</summary>
    public void Reinit()
    {
        armorHp = armorHpAttr.total;
        curArmorHp = armorHp;
        inRepiar = false;
        m_RTimer = 0;
        armorBuffAdd = 0;
        armorRpsBuffAdd = 0;
        extraMedicAddBuffAdd = 0;
        extraMedicAddDpsBuffAdd = 0;
        extraMedicAddPercentBuffAdd = 0;
    }

    protected override void OnStep()
    {
        // While one of these holds, the plate stands still: m_RTimer does not run, and a plate at
        // zero hit points waits to be broken.
        if (KestGlobal.pause || !Common.isInBattle || m_myUnit == null || m_myUnit.isForbidMedic) return;
        if (!inRepiar && curArmorHp < 1) Broken(sceneObject.position, true);
        else if (inRepiar) Repair();
        else if (armorRpsBuffed >= 1 && IsTick())
            curArmorHp = Math.Min(armorHp, curArmorHp + Numbers.Truncate(armorRpsBuffed * RECOVERY_CYCLE));
    }

    private void Repair()
    {
        if (!IsTick()) return;
        // The gain is cut to a whole number after the factor is applied, so at armorRpsBuffed 5
        // the cut falls on 2.5 times the factor, not on 2.
        var gain = armorRpsBuffed < 1 ? slowestRepair : armorRpsBuffed * RECOVERY_CYCLE;
        curArmorHp += Numbers.Truncate(gain * ConfigBattleCalc.armorRecoveryFactorInRepair);
        if (curArmorHp >= armorHp) RepairComplete();
    }

    private bool IsTick()
    {
        m_RTimer -= Time.step;
        if (m_RTimer >= 0) return false;
        // Adding the cycle instead of setting it keeps the overshoot: -0.02 becomes 0.48, so steps
        // do not drift with the frame rate.
        m_RTimer += RECOVERY_CYCLE;
        return true;
    }

    public virtual void OnTakeDamageEffect(
        Unit? attacker, TargetPick target, Vector3 attackFromPos, AttackInfo info, bool crit, int damage, IDamageSource? damageSource,
        int realDamage)
    { }

    public virtual void OnTakeMedicEffect(
        Unit? caster, Vector3 medicFromPos, MedicInfo info, bool crit, int medicHp, IMedicSource? medicSource, int realMedicHp)
    { }

    /// <summary>Takes a hit and returns the damage that passes on to the hull.</summary>
    public int TakeDamage(
        Unit? attacker, TargetPick target, Vector3 attackFromPos, AttackInfo info, bool crit, int damage, bool overflow,
        IDamageSource? damageSource)
    {
        if (!Common.isInBattle) return 0;
        if (!IsWork()) return damage;
        if (damage <= 0) return 0;
        var passed = AttackCalc.DamageOnArmor(
            m_myUnit!, this, attacker, target, attackFromPos, info, crit, damage, overflow, out var realDamage, damageSource);
        // Runs before the hit points are taken off, so an override still sees the plate as it was
        // before the hit.
        OnTakeDamageEffect(attacker, target, attackFromPos, info, crit, damage, damageSource, realDamage);
        curArmorHp = Math.Min(armorHp, curArmorHp - realDamage);
        if (realDamage > 0) m_RTimer = ConfigBattleCalc.armorRecoveryStopOnDamage;
        // A plate left at exactly 0 is not broken here but by the next OnStep that gets past its
        // guards; until then IsWork is false and further hits pass through whole.
        if (curArmorHp < 0) Broken(target.point, true);
        return passed;
    }

    public virtual void TakeMedic(
        Unit? caster, Vector3 medicFromPos, MedicInfo info, bool crit, int medicHp, bool enableExtraMedic, bool showTextPop,
        IMedicSource? medicSource)
    {
        // A broken plate takes healing only if the medic info allows it through medicInRepair.
        if (medicHp <= 0 || !Common.isInBattle || (!info.medicInRepair && !IsWork())) return;
        var real = MedicCalc.MedicOnArmor(m_myUnit!, this, medicFromPos, info, caster, crit, medicHp, enableExtraMedic,
            showTextPop, medicSource);
        OnTakeMedicEffect(caster, medicFromPos, info, crit, medicHp, medicSource, real);
        if (real == 0) return;
        curArmorHp = Math.Min(armorHp, curArmorHp + real);
        if (inRepiar && curArmorHp == armorHp) RepairComplete();
    }

    public void Broken(Vector3 attackPos, bool showTextPop)
    {
        // The state changes before the unit is looked at, so a plate without a unit breaks too,
        // just without buff handling and text.
        curArmorHp = 0;
        inRepiar = true;
        m_RTimer = RECOVERY_CYCLE;
        if (m_myUnit == null) return;
        m_myUnit.buffList.OnArmorDestroy(this, part!.partSub);
        if (!showTextPop) return;
        var text = KestLocalization.GetScene("ArmorBroken");
        BattleTextPopManager.DrawBadState(text, m_myUnit.playerId, attackPos, crit: true, m_myUnit.boundRadius);
    }

    public void RepairComplete()
    {
        inRepiar = false;
        m_RTimer = RECOVERY_CYCLE;
        curArmorHp = armorHp;
        if (m_myUnit != null)
            BattleTextPopManager.DrawGoodState(
                KestLocalization.GetScene("ArmorRepair"), m_myUnit.playerId, sceneObject.position, false, m_myUnit.boundRadius);
    }
}
