/*
 * Holds the whole life of an armour plate: its values are calculated by one of the MC_CalAttribute
 * methods, OnStart fills it, and from then on hits, healing and the frame step change curArmorHp.
 * Calculated values and buff shares sit in separate fields and are added only when read. A plate
 * is either whole or in repair; Broken and RepairComplete move it between the two, and OnStep
 * decides from that state what a frame does. A broken plate protects nothing until it is full
 * again, even if it has already regained most of its hit points.
 */
using System.Xml;

namespace Game;

/// <summary>An armour plate: soaks the hits of its side, breaks, and repairs itself.</summary>
public class Armor : PartImp
{
    /// <summary>
    /// Seconds between two steps of regeneration or repair. Rates are per second, so each step
    /// multiplies them by this value: 10 a second gives 5 a step.
    /// </summary>
    public const float RECOVERY_CYCLE = 0.5f;

    /// <summary>What a broken plate without regeneration still gains in a step.</summary>
    private const float slowestRepair = 2.5f;

    /// <summary>
    /// The attributes keep the calculated totals, while the plain fields below are working copies;
    /// Reinit relies on this to restore armorHp.
    /// </summary>
    public readonly PartAttributeInt armorAttr = new("armor", "Armor", 0);
    public readonly PartAttributeInt armorHpAttr = new("armorHp", "ArmorHp", 0);
    public readonly PartAttributeInt armorRpsAttr = new("armorRps", "ArmorRps", 0);

    public int armor;
    /// <summary>
    /// Buff shares are kept apart from the calculated value, so _Load can overwrite armor without
    /// losing the buffs in force. The other BuffAdd fields work the same way, and Reinit sets them
    /// to zero.
    /// </summary>
    public int armorBuffAdd;

    /// <summary>The most hit points.</summary>
    public int armorHp;

    /// <summary>Hit points regained a second.</summary>
    public int armorRps;

    public int armorRpsBuffAdd;
    public int extraMedicAdd;
    public int extraMedicAddBuffAdd;
    public int extraMedicAddDps;
    public int extraMedicAddDpsBuffAdd;
    public float extraMedicAddPercent;
    public float extraMedicAddPercentBuffAdd;
    public float genericLevel;
    public readonly ResistanceList resistanceList = new();
    public readonly ResistanceListInfo resistanceListInfo = new();
    /// <summary>
    /// Stays between 0 and armorHp in normal play; it drops below 0 only inside TakeDamage, where
    /// Broken puts it back to 0 at once.
    /// </summary>
    public int curArmorHp;
    /// <summary>
    /// Null for a plate whose part has no unit; OnStep then does nothing. TakeDamage and TakeMedic
    /// need it set once they reach the calculation.
    /// </summary>
    public Unit? m_myUnit;
    /// <summary>
    /// Set together with m_myUnit by both calculations, which is why Broken may use it without a
    /// check once it has a unit.
    /// </summary>
    public Part? part;
    public readonly UnitSubInfo unitSubInfo = new();
    public readonly ShieldSubInfo shieldSubInfo = new();

    /// <summary>Broken, and repairing until it is full again.</summary>
    public bool inRepiar;

    /// <summary>
    /// Seconds until the next step. One countdown serves regeneration, repair and the pause after a
    /// hit, so whichever sets it last wins.
    /// </summary>
    public float m_RTimer;

    public int armorBuffed => armor + armorBuffAdd;
    /// <summary>
    /// Below 1 there is no regeneration, and a broken plate falls back on slowestRepair. A negative
    /// buff share can bring it there.
    /// </summary>
    public int armorRpsBuffed => armorRps + armorRpsBuffAdd;
    public int extraMedicAddBuffed => extraMedicAdd + extraMedicAddBuffAdd;
    public int extraMedicAddDpsBuffed => extraMedicAddDps + extraMedicAddDpsBuffAdd;
    public float extraMedicAddPercentBuffed => extraMedicAddPercent + extraMedicAddPercentBuffAdd;

    public string ToArmorText() => armorAttr.ToTextString();
    public string ToArmorHpText() => armorHpAttr.ToTextString();
    public string ToArmorRpsText() => armorRpsAttr.ToTextString();

    /// <summary>
    /// The second test matters during repair, when the hit points are already above zero but the
    /// plate must not soak hits yet.
    /// </summary>
    public bool IsWork() => curArmorHp >= 1 && !inRepiar;

    /// <summary>Breaks it in the next frame.</summary>
    public void DestoryArmor() => curArmorHp = 0;

    /// <summary>
    /// Needs armorHp from an earlier calculation; with armorHp still 0, the plate would count as
    /// broken at its first step in battle.
    /// </summary>
    protected override void OnStart() => curArmorHp = armorHp;

    /// <summary>Makes the plate of a unit from the pool as good as new.</summary>
    public void Reinit()
    {
        // Goes back to the calculated total, dropping whatever was done to armorHp in the previous
        // life.
        armorHp = armorHpAttr.total;
        curArmorHp = armorHp;
        inRepiar = false;
        // At zero the countdown is due at once, so the first call of IsTick with time passing
        // gives a step.
        m_RTimer = 0;
        armorBuffAdd = 0;
        armorRpsBuffAdd = 0;
        extraMedicAddBuffAdd = 0;
        extraMedicAddDpsBuffAdd = 0;
        extraMedicAddPercentBuffAdd = 0;
    }

    protected override void OnStep()
    {
        if (KestGlobal.pause || !Common.isInBattle || m_myUnit == null || m_myUnit.isForbidMedic) return;
        // Breaking comes first so that a plate emptied by DestoryArmor or by an exact hit enters
        // repair here. It has no point of impact, so the text appears at the plate itself.
        if (!inRepiar && curArmorHp < 1) Broken(sceneObject.position, true);
        else if (inRepiar) Repair();
        else if (armorRpsBuffed >= 1 && IsTick())
            curArmorHp = Math.Min(armorHp, curArmorHp + Numbers.Truncate(armorRpsBuffed * RECOVERY_CYCLE));
    }

    private void Repair()
    {
        // IsTick moves the countdown, so it must be called no more than once a frame; the branches
        // of OnStep see to that.
        if (!IsTick()) return;
        var gain = armorRpsBuffed < 1 ? slowestRepair : armorRpsBuffed * RECOVERY_CYCLE;
        curArmorHp += Numbers.Truncate(gain * ConfigBattleCalc.armorRecoveryFactorInRepair);
        // The sum may overshoot the maximum here, because RepairComplete sets curArmorHp to
        // exactly armorHp.
        if (curArmorHp >= armorHp) RepairComplete();
    }

    private bool IsTick()
    {
        // Runs only when asked: a whole plate without regeneration does not count down at all. A
        // frame gives one step at most; if it lasted longer than a cycle, the countdown stays
        // negative and the next call gives another.
        m_RTimer -= Time.step;
        if (m_RTimer >= 0) return false;
        m_RTimer += RECOVERY_CYCLE;
        return true;
    }

    /// <summary>
    /// Hook for subclasses, called for a hit on a working plate before curArmorHp changes. Here
    /// damage is what came in and realDamage what the calculation charges to the plate.
    /// </summary>
    public virtual void OnTakeDamageEffect(
        Unit? attacker, TargetPick target, Vector3 attackFromPos, AttackInfo info, bool crit, int damage, IDamageSource? damageSource,
        int realDamage)
    { }

    /// <summary>
    /// Hook for subclasses, called before the healing is added, and also when realMedicHp is 0.
    /// </summary>
    public virtual void OnTakeMedicEffect(
        Unit? caster, Vector3 medicFromPos, MedicInfo info, bool crit, int medicHp, IMedicSource? medicSource, int realMedicHp)
    { }

    /// <summary>Takes a hit and returns the damage that passes on to the hull.</summary>
    public int TakeDamage(
        Unit? attacker, TargetPick target, Vector3 attackFromPos, AttackInfo info, bool crit, int damage, bool overflow,
        IDamageSource? damageSource)
    {
        // The order of the checks decides the result: outside battle nothing reaches the hull, a
        // plate that does not work lets the full damage through, and a working plate swallows a
        // hit of zero or less.
        if (!Common.isInBattle) return 0;
        if (!IsWork()) return damage;
        if (damage <= 0) return 0;
        var passed = AttackCalc.DamageOnArmor(
            m_myUnit!, this, attacker, target, attackFromPos, info, crit, damage, overflow, out var realDamage, damageSource);
        OnTakeDamageEffect(attacker, target, attackFromPos, info, crit, damage, damageSource, realDamage);
        // The cap matters if realDamage is negative, which would raise the hit points.
        curArmorHp = Math.Min(armorHp, curArmorHp - realDamage);
        // A hit that costs hit points puts off the next regeneration by this time. If the same hit
        // breaks the plate, Broken replaces the delay with one cycle.
        if (realDamage > 0) m_RTimer = ConfigBattleCalc.armorRecoveryStopOnDamage;
        // With 30 hit points, a realDamage of 31 leaves -1 and breaks the plate here at the point
        // of impact, while 30 leaves 0 and the break falls to OnStep.
        if (curArmorHp < 0) Broken(target.point, true);
        return passed;
    }

    public virtual void TakeMedic(
        Unit? caster, Vector3 medicFromPos, MedicInfo info, bool crit, int medicHp, bool enableExtraMedic, bool showTextPop,
        IMedicSource? medicSource)
    {
        // With medicInRepair set, healing also reaches a plate at 0 that OnStep has not broken
        // yet, and can save it from breaking.
        if (medicHp <= 0 || !Common.isInBattle || (!info.medicInRepair && !IsWork())) return;
        var real = MedicCalc.MedicOnArmor(m_myUnit!, this, medicFromPos, info, caster, crit, medicHp, enableExtraMedic,
            showTextPop, medicSource);
        OnTakeMedicEffect(caster, medicFromPos, info, crit, medicHp, medicSource, real);
        if (real == 0) return;
        curArmorHp = Math.Min(armorHp, curArmorHp + real);
        // The cap above makes the comparison by equality enough. Healing that does not fill the
        // plate leaves it in repair.
        if (inRepiar && curArmorHp == armorHp) RepairComplete();
    }

    public void Broken(Vector3 attackPos, bool showTextPop)
    {
        curArmorHp = 0;
        inRepiar = true;
        m_RTimer = RECOVERY_CYCLE;
        if (m_myUnit == null) return;
        // The buffs learn of the break whether or not a text is shown, so this has to stay above
        // the check of showTextPop.
        m_myUnit.buffList.OnArmorDestroy(this, part!.partSub);
        if (!showTextPop) return;
        var text = KestLocalization.GetScene("ArmorBroken");
        BattleTextPopManager.DrawBadState(text, m_myUnit.playerId, attackPos, crit: true, m_myUnit.boundRadius);
    }

    public void RepairComplete()
    {
        inRepiar = false;
        // Gives regeneration a full cycle before its first step, whatever was left of the repair
        // countdown.
        m_RTimer = RECOVERY_CYCLE;
        curArmorHp = armorHp;
        if (m_myUnit != null)
            BattleTextPopManager.DrawGoodState(
                KestLocalization.GetScene("ArmorRepair"), m_myUnit.playerId, sceneObject.position, false, m_myUnit.boundRadius);
    }

    public void MC_CalAttributeAtPart()
    {
        // The part has to be found first, since the unit, the level and the characteristics are
        // all read through it.
        part = sceneObject.Get<Part>()!;
        m_myUnit = part.unit;
        var (values, levelUp, starUp) = partAttributes;
        _Load(values, levelUp, starUp, part, m_myUnit);
        unitSubInfo.Load(values, levelUp, starUp, part);
        shieldSubInfo.Load(values, levelUp, starUp, part);
        if (m_myUnit == null) return;
        m_myUnit.mainInfo.Add(unitSubInfo, false);
        m_myUnit.shieldInfo.Add(shieldSubInfo, false);
    }

    public void MC_CalAttributeAtUnit()
    {
        var unit = sceneObject.Get<Unit>()!;
        m_myUnit = unit;
        part = sceneObject.Get<Part>()!;
        var (values, levelUp, starUp) = SimpleUnitAttributes(unit, PartType.Armor);
        _Load(values, levelUp, starUp, part, unit);
    }

    /// <summary>
    /// Works in a fixed order: base values, then characteristics and stat points, then the sums,
    /// and last the copies into the plain fields. A share loaded after its SumChar would be missing
    /// from the total.
    /// </summary>
    private void _Load(XmlElement? e_base, XmlElement? e_levelup, XmlElement? e_starup, Part part, Unit? unit)
    {
        genericLevel = part.genericLevel;
        armorAttr.LoadBase(part, e_base, e_levelup, e_starup, 0);
        armorHpAttr.LoadBase(part, e_base, e_levelup, e_starup, 0);
        armorRpsAttr.LoadBase(part, e_base, e_levelup, e_starup, 0);
        armorAttr.LoadChar(part, CharType.ArmorAdd, CharType.ArmorAddPercent);
        armorHpAttr.LoadChar(part, CharType.ArmorHpAdd, CharType.ArmorHpAddPercent);
        armorRpsAttr.LoadCharMaxPercent(part, CharType.ArmorRpsAdd, CharType.None, CharType.ArmorRpsAddMaxPercent);
        part.charList.GetCharGain(CharType.ArmorExtraMedicAdd, CharType.ArmorExtraMedicAddPercent, CharType.ArmorExtraMedicAddDps,
            out extraMedicAdd, out extraMedicAddPercent, out extraMedicAddDps);
        // Stat points raise armour and hit points; regeneration gains from them only through the
        // total of the hit points.
        if (unit != null && unit.statPoint is not null)
        {
            armorAttr.LoadSp(unit, StatGainType.Armor);
            armorHpAttr.LoadSp(unit, StatGainType.ArmorHp);
        }
        armorAttr.SumChar();
        armorHpAttr.SumChar();
        // Must follow the sum of armorHpAttr, whose total it takes, or it would work with an
        // outdated maximum.
        armorRpsAttr.SumChar(armorHpAttr.total);
        resistanceListInfo.LoadArmor(part);
        resistanceListInfo.Apply(resistanceList);
        armor = armorAttr.total;
        armorHp = armorHpAttr.total;
        armorRps = armorRpsAttr.total;
    }

    /// <summary>
    /// Reads the attributes and the extra healing as calculated, without buff shares, so it
    /// describes the plate and not its state in battle.
    /// </summary>
    public void MC_WriteInfoText(PartInfoCollector collector)
    {
        collector.AddDefenceType(DefenceType.Armor);
        resistanceListInfo.ToInfoText(collector);
        if (armorAttr.total > 0) collector.AddMainAttr(armorAttr);
        if (armorHpAttr.total > 0) collector.AddMainAttr(armorHpAttr);
        if (armorRpsAttr.total > 0) collector.Add(armorRpsAttr, false);
        unitSubInfo.ToInfoText(collector);
        shieldSubInfo.ToInfoText(collector);
        collector.AddGain("ArmorExtraMedicAdd", extraMedicAdd);
        collector.AddGain("ArmorExtraMedicAddDps", extraMedicAddDps);
        collector.AddGainPercent("ArmorExtraMedicAddPercent", extraMedicAddPercent);
    }
}
