/*
 * Carries a unit's shield from its making to its use in battle. CreateShield builds it from a
 * template, Init hangs it on the unit, and hp and the other base values have to be written before
 * OnStart or Reinit fills curHp. In battle, TakeDamage, TakeMedic and OnStep change curHp, while
 * Broken and RepairComplete switch between up and down. The flags shieldActive, inRepiar,
 * _invincible and isDamageByDown decide together what a hit does.
 */
namespace Game;

/// <summary>A unit's shield: takes hits before armour and hull, regenerates, breaks and comes back when it is full.</summary>
public class Shield : Component
{
    /// <summary>
    /// Time between two gains. The rps is multiplied by it, so a change alters how often and how
    /// much is gained at once, but not the mean rate; slowestRepair is a fixed amount for each tick
    /// and isn't scaled.
    /// </summary>
    public const float RECOVERY_CYCLE = 0.5f;

    /// <summary>What a broken shield without regeneration still gains in a step.</summary>
    private const float slowestRepair = 2.5f;

    [Authored] public bool useInputColor;
    [Authored] public bool useFactionColor;
    [Authored] public Color color;

    /// <summary>The shield is switched on.</summary>
    public bool shieldActive = true;

    /// <summary>
    /// Held to at most hp by the battle methods; below 1 the shield counts as empty.
    /// </summary>
    public int curHp;
    /// <summary>
    /// With 0, OnStart, Recalc and Reinit switch the scene object off.
    /// </summary>
    public int hp;
    public int defence;
    /// <summary>
    /// Shares from buffs are kept apart from the base values, so Reinit can clear them without a
    /// new calculation.
    /// </summary>
    public int defenceBuffAdd;
    public int rps;
    public int rpsBuffAdd;
    public int extraMedicAdd;
    public int extraMedicAddBuffAdd;
    public int extraMedicAddDps;
    public int extraMedicAddDpsBuffAdd;
    public float extraMedicAddPercent;
    public float extraMedicAddPercentBuffAdd;
    public float genericLevel;
    public readonly ResistanceList resistanceList = new();

    /// <summary>Down, and regenerating until it is full.</summary>
    public bool inRepiar;

    public float shieldRadiusX;
    public float shieldRadiusY;
    public float shieldOffsetX;
    public float shieldOffsetY;
    public string modelName = "";
    public Unit? unit;
    /// <summary>
    /// Time left until the next gain, counted down by IsTick.
    /// </summary>
    public float m_RTimer;
    public Collider? _shieldCollider;
    /// <summary>
    /// While set, hits are swallowed whole and heals do nothing.
    /// </summary>
    public bool _invincible;

    /// <summary>The shield takes nothing itself and lets a percentage through.</summary>
    public bool isDamageByDown;

    public int defenceBuffed => defence + defenceBuffAdd;
    public int rpsBuffed => rps + rpsBuffAdd;
    public int extraMedicAddBuffed => extraMedicAdd + extraMedicAddBuffAdd;
    public int extraMedicAddDpsBuffed => extraMedicAddDps + extraMedicAddDpsBuffAdd;
    public float extraMedicAddPercentBuffed => extraMedicAddPercent + extraMedicAddPercentBuffAdd;
    /// <summary>
    /// Outside battle only the shield of an assembly unit is enabled. False also means that unit
    /// isn't null, on which the uses of unit! behind this test rely.
    /// </summary>
    public bool shieldDisable => unit == null || (!unit.isAssemblyUnit && !Common.isInBattle);

    /// <summary>For simple units, which all have the same.</summary>
    public static Shield? CreateShield() => CreateShield("", default);

    /// <summary>Makes a shield by the path of its template; a colour without alpha leaves it that of the template.</summary>
    public static Shield? CreateShield(string? modelName, Color color)
    {
        var path = string.IsNullOrEmpty(modelName) ? "Shield/Shield" : modelName;
        var template = InfoModel.LoadModelType(path);
        if (template == null)
        {
            EngineLog.Error($"Load Skill/Shield fail: {path}");
            return null;
        }
        var made = SceneObject.Instantiate(template);
        made.name = nameof(Shield);
        var shield = made.Get<Shield>()!;
        // Holds the path that was really loaded, also when the default was taken.
        shield.modelName = path;
        if (color.a > 0) shield.color = color;
        return shield;
    }

    /// <summary>
    /// Stays null for a template without a collider, which EnableCollider allows for.
    /// </summary>
    protected override void OnCreate() => _shieldCollider = sceneObject.Get<Collider>();

    protected override void OnStart()
    {
        if (shieldDisable) return;
        // An hp written only after this leaves the shield empty until Reinit or a gain fills it.
        curHp = hp;
        if (hp == 0) sceneObject.SetActive(false);
    }

    public virtual void Init(Unit unit)
    {
        this.unit = unit;
        sceneObject.SetParent(unit.sceneObject);
    }

    public virtual void Recalc()
    {
        // Only switches off; switching on again is left to methods such as Reinit and Renew.
        if (shieldDisable || hp < 1) sceneObject.SetActive(false);
    }

    /// <summary>Makes the shield of a unit from the pool as good as new.</summary>
    public virtual void Reinit()
    {
        // Clears what battle and buffs left behind, but keeps hp and the base values, which must
        // be right before the call.
        shieldActive = true;
        curHp = hp;
        inRepiar = false;
        // With 0 left, the first regeneration tick comes in the next step that counts.
        m_RTimer = 0;
        _invincible = false;
        isDamageByDown = false;
        defenceBuffAdd = 0;
        rpsBuffAdd = 0;
        extraMedicAddBuffAdd = 0;
        extraMedicAddDpsBuffAdd = 0;
        extraMedicAddPercentBuffAdd = 0;
        EnableCollider(true);
        sceneObject.SetActive(hp != 0);
    }

    /// <summary>Brings a shield back that still has hit points.</summary>
    public virtual void Renew()
    {
        // curHp isn't refilled: a shield with 40 of 100 comes back with 40, and an empty one is
        // left alone.
        if (hp == 0 || shieldDisable || curHp <= 0) return;
        sceneObject.SetActive(true);
        inRepiar = false;
        EnableCollider(true);
    }

    public virtual void Active(bool showAnim, bool forceCloseFirst) => shieldActive = true;
    public virtual void Deactive(bool showAnim) => shieldActive = false;

    public virtual void Invincible(bool yes)
    {
        if (!shieldActive) return;
        sceneObject.SetActive(yes);
        // Ending invincibility marks the shield as down, so that TakeDamage then lets the full hit
        // through.
        inRepiar = !yes;
        _invincible = yes;
    }

    public virtual void DamageByDown(bool yes)
    {
        sceneObject.SetActive(yes);
        // Must be false while the mode is on, since TakeDamage tests inRepiar first and would pass
        // the whole hit instead of the percentage.
        inRepiar = !yes;
        isDamageByDown = yes;
    }

    public virtual void EditMode_Show(bool showAnim)
    {
        sceneObject.SetActive(true);
        EditMode_Active(false, false);
    }

    public virtual void EditMode_Hide() => sceneObject.SetActive(false);
    public virtual void EditMode_Active(bool showAnim, bool forceCloseFirst) { }
    public virtual void EditMode_Deactive(bool showAnim) { }

    protected void EnableCollider(bool enable)
    {
        if (_shieldCollider != null) _shieldCollider.enabled = enable;
    }

    /// <summary>
    /// A shield under repair doesn't count as working, however many points it has regained.
    /// </summary>
    public virtual bool IsWork() => curHp >= 1 && !inRepiar && shieldActive;

    /// <summary>Takes a hit and returns the damage that passes through.</summary>
    public virtual int TakeDamage(
        Unit? attacker, TargetPick target, Vector3 attackFromPos, AttackInfo info, bool crit, int damage, IDamageSource? damageSource)
    {
        if (!Common.isInBattle || shieldDisable || damage < 1 || _invincible) return 0;
        // A shield that is down absorbs nothing, so the hit goes on in full.
        if (inRepiar) return damage;
        if (isDamageByDown) return Numbers.Truncate(ConfigBattleCalc._.ShieldDamageByDownPercent * damage * 0.01f);
        var real = AttackCalc.DamageOnShield(unit!, this, attacker, target, attackFromPos, info, crit, damage, damageSource);
        // Called before curHp changes, so an override still sees the shield as it was before the
        // hit.
        OnTakeDamageEffect(attacker, target, attackFromPos, info, crit, damage, damageSource, real);
        // Equality breaks it as well, so curHp never stays at 0 with the shield up: 120 on 100
        // left returns 20.
        if (real > 0 && real >= curHp)
        {
            var overflow = real - curHp;
            Broken(target.point, showEffect: true, showTextPop: true);
            return overflow;
        }
        // A hit reduced to nothing doesn't delay regeneration; each one that does damage starts
        // the wait anew.
        if (real > 0) m_RTimer = ConfigBattleCalc.shieldRecoveryStopOnDamage;
        curHp = Math.Min(hp, curHp - real);
        return 0;
    }

    public virtual void TakeMedic(
        Unit? caster, Vector3 medicFromPos, MedicInfo info, bool crit, int medicHp, bool enableExtraMedic, bool showTextPop,
        IMedicSource? medicSource)
    {
        if (!Common.isInBattle || shieldDisable || medicHp < 1 || _invincible) return;
        // An ordinary heal can't shorten a repair; it needs medicInRepair.
        if (!info.medicInRepair && (inRepiar || curHp < 1)) return;
        var real = MedicCalc.MedicOnShield(unit!, this, medicFromPos, info, caster, crit, medicHp, enableExtraMedic,
            showTextPop, medicSource);
        OnTakeMedicEffect(caster, medicFromPos, info, crit, medicHp, medicSource, real);
        if (real == 0) return;
        curHp = Math.Min(hp, curHp + real);
        // Min has capped curHp at hp, so equality is enough to know that it is full.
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
        // Leaves before IsTick, so the timer stands still and later goes on from where it was.
        if (KestGlobal.pause || shieldDisable || unit!.isForbidMedic) return;
        if (inRepiar)
        {
            Repair();
            return;
        }
        if (curHp < 1) Broken(sceneObject.position, showEffect: true, showTextPop: true);
        // The unbuffed rps decides whether there is regeneration, the buffed one how much. With
        // rps below 1, IsTick isn't called and the timer doesn't run.
        if (rps >= 1 && IsTick()) curHp = Math.Min(hp, curHp + Numbers.Truncate(rpsBuffed * RECOVERY_CYCLE));
    }

    private void Repair()
    {
        if (!IsTick()) return;
        var gain = rpsBuffed < 1 ? slowestRepair : rpsBuffed * RECOVERY_CYCLE;
        // The product is truncated to whole points, so a gain of 2.5 with a factor of 0.5 adds 1.
        curHp += Numbers.Truncate(gain * ConfigBattleCalc.shieldRecoveryFactorInRepair);
        // curHp may go past hp here; RepairComplete sets it back to hp.
        if (curHp >= hp) RepairComplete();
    }

    private bool IsTick()
    {
        // At most one tick comes out of a call, however long the step; what is left over stays in
        // the timer as a debt for the next calls.
        m_RTimer -= Time.step;
        if (m_RTimer >= 0) return false;
        m_RTimer += RECOVERY_CYCLE;
        return true;
    }

    public virtual void Broken(Vector3 attackPos, bool showEffect, bool showTextPop)
    {
        // A switched-off shield can't break and keeps its curHp.
        if (!shieldActive) return;
        curHp = 0;
        // Already down: text, explosion and buff event belong only to the change from up to down.
        if (inRepiar) return;
        inRepiar = true;
        // The first repair gain comes after a full cycle, whatever was left on the timer.
        m_RTimer = RECOVERY_CYCLE;
        // With the collider off, contacts no longer meet the shield; RepairComplete turns it on
        // again.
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
        curHp = hp;
        if (!shieldActive) return;
        inRepiar = false;
        m_RTimer = RECOVERY_CYCLE;
        EnableCollider(true);
        var text = KestLocalization.GetScene("ShieldRepair");
        BattleTextPopManager.DrawGoodState(text, unit!.playerId, sceneObject.position, crit: false, unit.boundRadius);
        // Sent last, when curHp, inRepiar and the collider already show a working shield.
        unit.buffList.OnShieldRecovery();
    }
}
