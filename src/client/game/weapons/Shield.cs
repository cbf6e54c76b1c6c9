/*
 * Holds the state of a shield and the hooks that subclasses override to show it. Whether it works
 * depends on three things together: hit points, the repair state and the switch, which IsWork
 * combines. Base values and what buffs add are kept in separate fields, and the Buffed properties
 * sum them on each read, so a buff can be taken off without recalculating the base.
 */
namespace Game;

/// <summary>A unit's shield: takes hits before armour and hull, regenerates, breaks and comes back when it is full.</summary>
public class Shield : Component
{
    public const float RECOVERY_CYCLE = 0.5f;

    [Authored] public bool useInputColor;
    [Authored] public bool useFactionColor;
    [Authored] public Color color;

    /// <summary>It is switched on.</summary>
    public bool shieldActive = true;

    public int curHp;
    public int hp;
    public int defence;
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
    /// <summary>
    /// May be null; shieldDisable then reports true.
    /// </summary>
    public Unit? unit;
    public float m_RTimer;
    public Collider? _shieldCollider;
    public bool _invincible;

    /// <summary>It takes nothing itself and lets a percentage through.</summary>
    public bool isDamageByDown;

    /// <summary>
    /// Summed on each read and not clamped: a base of 40 with a buff of -50 gives -10, so callers
    /// must cope with negative values.
    /// </summary>
    public int defenceBuffed => defence + defenceBuffAdd;
    public int rpsBuffed => rps + rpsBuffAdd;
    public int extraMedicAddBuffed => extraMedicAdd + extraMedicAddBuffAdd;
    public int extraMedicAddDpsBuffed => extraMedicAddDps + extraMedicAddDpsBuffAdd;
    public float extraMedicAddPercentBuffed => extraMedicAddPercent + extraMedicAddPercentBuffAdd;
    /// <summary>
    /// A shield without a unit is disabled. With one, it is disabled only when the unit is no
    /// assembly unit and no battle is running; an assembly unit keeps its shield outside battle.
    /// The null test has to come first, since the rest reads the unit.
    /// </summary>
    public bool shieldDisable => unit == null || (!unit.isAssemblyUnit && !Common.isInBattle);

    public static Shield? CreateShield() => CreateShield("", default);
    public static Shield? CreateShield(string modelName, Color color) => throw new NotImplementedException();

    public virtual void EditMode_Show(bool showAnim) => throw new NotImplementedException();
    /// <summary>
    /// Switches off the whole scene object but leaves shieldActive as it was, so IsWork does not
    /// change through this.
    /// </summary>
    public virtual void EditMode_Hide() => sceneObject.SetActive(false);
    public virtual void EditMode_Active(bool showAnim, bool forceCloseFirst) { }
    public virtual void EditMode_Deactive(bool showAnim) { }
    /// <summary>
    /// The base only sets the flag and ignores the animation arguments; an override that shows
    /// something must still set shieldActive or call the base, or IsWork stays false.
    /// </summary>
    public virtual void Active(bool showAnim, bool forceCloseFirst) => shieldActive = true;
    public virtual void Deactive(bool showAnim) => shieldActive = false;
    public virtual void Reinit() => throw new NotImplementedException();
    public virtual void Renew() => throw new NotImplementedException();
    public virtual void Invincible(bool yes) => throw new NotImplementedException();
    public virtual void DamageByDown(bool yes) => throw new NotImplementedException();
    public virtual void Init(Unit unit) => throw new NotImplementedException();
    public virtual void Recalc() => throw new NotImplementedException();

    /// <summary>
    /// Does nothing in the base; it gets both the damage and the realDamage, so an override can
    /// tell them apart.
    /// </summary>
    protected virtual void OnTakeDamageEffect(
        Unit? attacker, TargetPick target, Vector3 attackFromPos, AttackInfo info, bool crit, int damage, IDamageSource? damageSource, int realDamage) { }

    protected virtual void OnTakeMedicEffect(
        Unit? caster, Vector3 medicFromPos, MedicInfo info, bool crit, int medicHp, IMedicSource? medicSource, int realMedicHp) { }

    /// <summary>Takes a hit and returns the damage that passes through.</summary>
    public virtual int TakeDamage(
        Unit? attacker, TargetPick target, Vector3 attackFromPos, AttackInfo info, bool crit, int damage, IDamageSource? damageSource) => throw new NotImplementedException();

    public virtual void TakeMedic(
        Unit? caster, Vector3 medicFromPos, MedicInfo info, bool crit, int medicHp, bool enableExtraMedic, bool showTextPop, IMedicSource? medicSource) => throw new NotImplementedException();

    /// <summary>
    /// All three must hold: curHp 1, not in repair and switched on gives true, while curHp 0, or
    /// 200 during repair, gives false. It does not look at shieldDisable, which callers have to
    /// check separately.
    /// </summary>
    public virtual bool IsWork() => curHp >= 1 && !inRepiar && shieldActive;
    public virtual void RepairComplete() => throw new NotImplementedException();
    public virtual void Broken(Vector3 attackPos, bool showEffect, bool showTextPop) => throw new NotImplementedException();
}
