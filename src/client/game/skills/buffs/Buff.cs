/*
 * Holds the state of one effect on a unit and leads it through its life. New prepares the object
 * once, Init binds it to a unit and a skill at each attachment, Start puts it to work, Update
 * counts its time and tells when to remove it, and Free and Delete close it. The flags start and
 * cancel carry the state between these calls. The life-cycle hooks run through Try, which logs an
 * exception instead of passing it on; the public event hooks have no such guard here.
 */
using KestLua;

namespace Game;

/// <summary>An effect that a unit carries for a time; a class overrides the hooks of the events that it reacts to.</summary>
public abstract partial class Buff
{
    /// <summary>
    /// Serves the buffs that have no source skill, so that TableFields.Fill gets an attribute set
    /// in either case. They share it, so nothing may write to it.
    /// </summary>
    private static readonly SkillAttr noAttributes = new();

    public BuffGainType buffGainType;
    public BuffGetMode buffGetMode;
    /// <summary>
    /// Null until Init and again after Reused, whatever its type says; OnNew must not touch it.
    /// </summary>
    public Unit unitOn = null!;
    public Skill? srcSkill;

    /// <summary>0 or less means without limit.</summary>
    public float duration;

    /// <summary>
    /// Runs down only while the duration is above 0; for a buff without limit its value means
    /// nothing.
    /// </summary>
    public float leftTime;
    public int star;
    public int level;

    /// <summary>Decides between two copies of one buff.</summary>
    public float genericLevel;

    /// <summary>Copies stand side by side.</summary>
    public bool multiple;

    /// <summary>The buff has ended and waits for its removal.</summary>
    public bool cancel;

    /// <summary>
    /// Stays true after a cancel, until the next Init; an ended buff therefore has both flags set,
    /// which Update relies on.
    /// </summary>
    public bool start;

    /// <summary>The families of hooks that the class uses; the list delivers no others.</summary>
    public bool attackOnEffect;

    /// <summary>
    /// Also stands for the damage the unit takes, through damageByEffect.
    /// </summary>
    public bool attackByEffect;
    public bool dispelBuffEffect;
    public bool forbidSkillEffect;
    public bool forbidWeaponEffect;
    public bool forbidMedicEffect;
    public bool forbidMoveEffect;
    public bool medicOnEffect;
    public bool medicByEffect;

    /// <summary>No dispel touches it.</summary>
    public bool dispelAvoid;

    public float freeTime;
    /// <summary>
    /// Kept in a field because the static hooks given to Try receive nothing but the buff.
    /// </summary>
    private BuffCancelReason endReason;

    /// <summary>What its class has set at its creation.</summary>
    private (float duration, bool multiple) asNew;

    public string buffName { get; set; } = "";
    public string buffTypeName { get; set; } = "";

    /// <summary>Buffs of one key stack on each other and share a pool.</summary>
    public string buffKey { get; set; } = "";

    /// <summary>
    /// A second name for attackByEffect: setting or clearing either one changes both.
    /// </summary>
    public bool damageByEffect
    {
        get => attackByEffect;
        set => attackByEffect = value;
    }

    /// <summary>The script's object of a scripted buff.</summary>
    public virtual LuaTable? lua => null;

    /// <summary>
    /// Also true for a buff that has not started yet; isValidAndWork excludes that case.
    /// </summary>
    public bool isValid => !cancel;
    public bool isValidAndWork => start && !cancel;

    public void New(string buffTypeName, string buffName, string buffKey, BuffGetMode buffGetMode)
    {
        this.buffTypeName = buffTypeName;
        this.buffName = buffName;
        this.buffKey = buffKey;
        this.buffGetMode = buffGetMode;
        // Runs after the assignments because SetKind looks at buffGetMode to see whether the
        // creator has chosen one.
        OnNew();
        // Taken after OnNew, so it holds the defaults of the class. Init may later overwrite them,
        // and Reused brings them back for the next use.
        asNew = (duration, multiple);
    }

    /// <summary>Forgets its last unit only when it leaves the pool: the event that ended it may still reach it until then.</summary>
    internal Buff Reused()
    {
        (duration, multiple) = asNew;
        // The flags and the remaining time keep the values of the last use here; Init resets them.
        unitOn = null!;
        srcSkill = null;
        return this;
    }

    public void Init(Unit unitOn, Skill? skill)
    {
        this.unitOn = unitOn;
        srcSkill = skill;
        // Level 1 without a skill agrees with the level that the creation methods pass to
        // CanAddAndRefresh in that case.
        if (skill is null)
        {
            genericLevel = 1;
            star = 0;
            level = 1;
        }
        else
        {
            genericLevel = skill.genericLevel;
            star = skill.star;
            level = skill.level;
            // The skill's table outranks what the class has set in OnNew; without a skill the
            // value of the class stands.
            multiple = skill.infoSkill.generic.allowMulti;
        }
        // Comes before OnInit, so that OnInit can build on the values from the table.
        TableFields.Fill(this, skill?.attr ?? noAttributes);
        // The result is ignored: a buff whose OnInit fails is still attached, with the duration it
        // has at that moment.
        Try(static buff => buff.OnInit());
        cancel = false;
        // From here until Start, Update returns false and Cancel does nothing.
        start = false;
        // Must follow OnInit, which may have changed the duration.
        leftTime = duration;
    }

    /// <summary>Takes effect, as soon as the unit is valid.</summary>
    public void Start()
    {
        // A call for an invalid unit changes nothing, so a later call can still start the buff; a
        // second call after a start is ignored.
        if (start || !unitOn.isValid) return;
        cancel = false;
        // Set before the hook, so that OnStart can end the buff at once: Cancel ignores a buff
        // that has not started.
        start = true;
        Try(static buff => buff.OnStart());
    }

    /// <summary>Returns true when the buff is to be removed.</summary>
    public bool Update()
    {
        // A waiting buff loses none of its time.
        if (!start) return false;
        // Reports a buff that something else has cancelled since the last update.
        if (cancel) return true;
        if (duration > 0)
        {
            // With a duration of 1 and steps of 0.25, the fourth update reaches 0 and ends the
            // buff; OnUpdate does not run in that frame.
            leftTime -= Time.step;
            if (leftTime <= 0)
            {
                leftTime = 0;
                Cancel(BuffCancelReason.TimeUp);
                return true;
            }
        }
        // What fails once would fail in each frame.
        if (!Try(static buff => buff.OnUpdate())) Cancel(BuffCancelReason.Cancel);
        // Also true when OnUpdate has cancelled the buff itself, so its removal need not wait for
        // another frame.
        return cancel;
    }

    public void Refresh()
    {
        // Renews the time and does not add to it: 3 seconds left of 10 become 10, not 13. The
        // cancel flag is untouched, so an ended buff does not come back.
        leftTime = duration;
        Try(static buff => buff.OnRefresh());
    }

    public void Cancel(BuffCancelReason reason)
    {
        // The first reason wins, and OnCancel runs at most once for each start, so it never undoes
        // what was not begun.
        if (!isValidAndWork) return;
        // Set before the hooks, so that a Cancel from inside them returns at once.
        cancel = true;
        endReason = reason;
        Try(static buff => buff.OnCancel(buff.endReason));
        // A call of its own to Try, so the skill hears of the end even if OnCancel has failed.
        Try(static buff => buff.srcSkill?.OnBuffCancel(buff.endReason));
    }

    public void Free(bool recycle)
    {
        // The buff goes to the manager before OnFree runs. The unit and the skill are cleared by
        // Reused, not here.
        if (recycle) BuffManager.Free(this);
        Try(static buff => buff.OnFree());
    }

    public void Delete() => Try(static buff => buff.OnDelete());

    /// <summary>An error in one buff stops nothing else.</summary>
    private bool Try(Action<Buff> hook)
    {
        // Only Update uses the result, to end a buff whose OnUpdate has failed; the other callers
        // just go on after the log entry.
        try
        {
            hook(this);
            return true;
        }
        catch (Exception error)
        {
            Report(error);
            return false;
        }
    }

    internal void Report(Exception error) => KestLog.Error($"Buff {Debug()}: {error.Message}", error.StackTrace);

    /// <summary>For <see cref="OnNew"/>: says what kind it is; the get mode counts only where its creator has named none.</summary>
    protected void SetKind(BuffGainType gainType, BuffGetMode defaultGetMode)
    {
        buffGainType = gainType;
        // Works only because New stores the creator's mode before it calls OnNew.
        if (buffGetMode == BuffGetMode.Unknown) buffGetMode = defaultGetMode;
    }

    /// <summary>
    /// Null for a buff without a source skill; otherwise the skill decides.
    /// </summary>
    public Unit? CheckSrcSkillUnit() => srcSkill?.CheckUnit();

    /// <summary>
    /// The numbers stand in the order level, star, generic level; the skill's name follows only if
    /// there is one.
    /// </summary>
    public string Debug() => $"{buffName}[{level},{star},{Numbers.Text(genericLevel)}][{buffTypeName},{buffGainType},{buffGetMode}]" +
        (srcSkill is null ? "" : $"[{srcSkill.name}]");

    /// <summary>The unit attacks; the effect record is the copy for this hit.</summary>
    public virtual void OnAttackOn(TargetPick target, Vector3 attackFromPos, AttackInfo info, AttackInfo infoAE,
        IDamageSource? damageSource)
    { }

    /// <summary>The unit is attacked; true voids the attack.</summary>
    public virtual bool OnAttackBy(
        Unit? attacker, TargetPick target, Vector3 attackFromPos, AttackInfo info, AttackInfo infoAE, IDamageSource? damageSource) => false;

    public virtual void OnDamageOn(
        TargetPick target, Vector3 attackFromPos, AttackInfo info, bool isCrit, int realDamage, ref int realDamageModify,
        IDamageSource? damageSource)
    { }

    public virtual void OnShieldDamageOn(
        TargetPick target, Vector3 attackFromPos, AttackInfo info, bool isCrit, int realDamage, ref int realDamageModify,
        IDamageSource? damageSource)
    { }

    public virtual void OnArmorDamageOn(
        TargetPick target, Vector3 attackFromPos, AttackInfo info, bool isCrit, int realDamage, ref int realDamageModify,
        IDamageSource? damageSource)
    { }

    /// <summary>
    /// In the By hooks the attacker can be null, so an override must not rely on it.
    /// </summary>
    public virtual void OnDamageBy(
        Unit? attacker, TargetPick target, Vector3 attackFromPos, AttackInfo info, bool isCrit, int realDamage, ref int realDamageModify,
        IDamageSource? damageSource)
    { }

    public virtual void OnShieldDamageBy(
        Unit? attacker, TargetPick target, Vector3 attackFromPos, AttackInfo info, bool isCrit, int realDamage, ref int realDamageModify,
        IDamageSource? damageSource)
    { }

    public virtual void OnArmorDamageBy(
        Unit? attacker, TargetPick target, Vector3 attackFromPos, AttackInfo info, bool isCrit, int realDamage, ref int realDamageModify,
        IDamageSource? damageSource)
    { }

    public virtual bool OnDispelBuffCheck(
        Unit caster, Vector3 casterFromPos, BuffGainType gainType, BuffGetMode getModeMask, float time, IDamageSource? damageSource) =>
        false;

    public virtual void OnDispelBuffOn(
        Unit target, Vector3 casterFromPos, BuffGainType gainType, BuffGetMode getModeMask, float time, List<Buff> dispelled,
        IDamageSource? damageSource)
    { }

    public virtual void OnDispelBuffBy(
        Unit caster, Vector3 casterFromPos, BuffGainType gainType, BuffGetMode getModeMask, float time, List<Buff> dispelled,
        IDamageSource? damageSource)
    { }

    /// <summary>
    /// A Check should only answer; what follows from the ban belongs in the On and By hooks.
    /// </summary>
    public virtual bool OnForbidSkillCheck(Unit caster, Vector3 casterFromPos, float time, IDamageSource? damageSource) => false;
    public virtual void OnForbidSkillOn(Unit target, Vector3 casterFromPos, float time, List<Skill> interrupted,
        IDamageSource? damageSource)
    { }
    public virtual void OnForbidSkillBy(Unit caster, Vector3 casterFromPos, float time, List<Skill> interrupted,
        IDamageSource? damageSource)
    { }

    public virtual bool OnForbidMoveCheck(Unit caster, Vector3 casterFromPos, float time, IDamageSource? damageSource) => false;
    public virtual void OnForbidMoveOn(Unit target, Vector3 casterFromPos, float time, IDamageSource? damageSource) { }
    public virtual void OnForbidMoveBy(Unit caster, Vector3 casterFromPos, float time, IDamageSource? damageSource) { }

    public virtual bool OnForbidMedicCheck(Unit caster, Vector3 casterFromPos, float time, IDamageSource? damageSource) => false;
    public virtual void OnForbidMedicOn(Unit target, Vector3 casterFromPos, float time, IDamageSource? damageSource) { }
    public virtual void OnForbidMedicBy(Unit caster, Vector3 casterFromPos, float time, IDamageSource? damageSource) { }

    public virtual bool OnForbidWeaponCheck(Unit caster, Vector3 casterFromPos, float time, IDamageSource? damageSource) => false;
    public virtual void OnForbidWeaponOn(Unit target, Vector3 casterFromPos, float time, IDamageSource? damageSource) { }
    public virtual void OnForbidWeaponBy(Unit caster, Vector3 casterFromPos, float time, IDamageSource? damageSource) { }

    /// <summary>Once for each object: sets the gain type, the default get mode and the effect flags.</summary>
    protected virtual void OnNew() { }

    protected virtual void OnDelete() { }

    /// <summary>At each attachment: sets the duration.</summary>
    protected virtual void OnInit() { }

    protected virtual void OnFree() { }
    protected virtual void OnUpdate() { }

    /// <summary>Undoes what the start has done.</summary>
    protected virtual void OnCancel(BuffCancelReason reason) { }

    protected virtual void OnStart() { }
    protected virtual void OnRefresh() { }

    /// <summary>
    /// With both records at hand, an override can work out its bonus from orignInfo and write it to
    /// buffedInfo, so that it does not grow with the bonuses of other buffs.
    /// </summary>
    public virtual void OnCalcAttackInfo(AttackInfo orignInfo, AttackInfo buffedInfo) { }
    public virtual void OnCalcSkillAttackInfo(AttackInfo info) { }
    public virtual void OnCalcSkillMedicInfo(MedicInfo info) { }
    public virtual void OnFire(Weapon weapon, bool sustained, bool startOrEnd) { }
    public virtual void OnSkillCast(Skill skill) { }
    public virtual void OnDie() { }
    public virtual void OnShieldDestroy() { }
    public virtual void OnShieldRecovery() { }
    public virtual void OnArmorDestroy(Armor armor, PartSub slot) { }

    /// <summary>True keeps the unit alive.</summary>
    public virtual bool OnDyingCheck() => false;

    /// <summary>
    /// Takes a method by name; a class that does not know the name ignores it, and Invoke then
    /// returns null.
    /// </summary>
    public virtual void Call(string method, object? data) { }
    public virtual object? Invoke(string method, object? data) => null;

    public virtual void OnMedicStartOn(Unit target, Vector3 medicFromPos, MedicInfo info, MedicInfo infoEffect,
        IMedicSource? medicSource)
    { }
    public virtual void OnMedicStartBy(Unit? caster, Vector3 medicFromPos, MedicInfo info, MedicInfo infoEffect,
        IMedicSource? medicSource)
    { }

    /// <summary>
    /// realMedicHpModify is the one number that an override can change for the caller.
    /// </summary>
    public virtual void OnUnitMedicOn(
        Unit target, Vector3 medicFromPos, MedicInfo info, bool isCrit, int realMedicHp, ref int realMedicHpModify,
        IMedicSource? medicSource)
    { }

    public virtual void OnShieldMedicOn(
        Unit target, Vector3 medicFromPos, MedicInfo info, bool isCrit, int realMedicHp, ref int realMedicHpModify,
        IMedicSource? medicSource)
    { }

    public virtual void OnArmorMedicOn(
        Unit target, Vector3 medicFromPos, MedicInfo info, bool isCrit, int realMedicHp, ref int realMedicHpModify,
        IMedicSource? medicSource)
    { }

    public virtual void OnUnitMedicBy(
        Unit? caster, Vector3 medicFromPos, MedicInfo info, bool isCrit, int realMedicHp, ref int realMedicHpModify,
        IMedicSource? medicSource)
    { }

    public virtual void OnShieldMedicBy(
        Unit? caster, Vector3 medicFromPos, MedicInfo info, bool isCrit, int realMedicHp, ref int realMedicHpModify,
        IMedicSource? medicSource)
    { }

    public virtual void OnArmorMedicBy(
        Unit? caster, Vector3 medicFromPos, MedicInfo info, bool isCrit, int realMedicHp, ref int realMedicHpModify,
        IMedicSource? medicSource)
    { }

    /// <summary>
    /// A unit at height 100 with a radius of 50 gets its text at height 200.
    /// </summary>
    protected void ShowGood(string key) => ShowGood(key, Above(2));
    protected void ShowBad(string key) => ShowBad(key, Above(2));

    /// <summary>
    /// The key is looked up in the localization, not shown as it is. Needs unitOn, so it can be
    /// called only after Init.
    /// </summary>
    protected void ShowGood(string key, Vector3 place) =>
        BattleTextPopManager.DrawGoodState(KestLocalization.GetScene(key), unitOn.playerId, place, crit: false, unitOn.boundRadius);

    protected void ShowBad(string key, Vector3 place) =>
        BattleTextPopManager.DrawBadState(KestLocalization.GetScene(key), unitOn.playerId, place, crit: false, unitOn.boundRadius);

    /// <summary>The place so many of its radii above the unit.</summary>
    protected Vector3 Above(int radii) => unitOn.position + new Vector3(0, unitOn.boundRadius * radii);
}
