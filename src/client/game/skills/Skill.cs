/*
 * Holds one skill of a unit from creation to deletion: New fills it from its grant, Init readies
 * it for a further life, Free ends a life, and Delete drops the buff subscription, the effects and
 * the finder. In between, OnUpdate advances the state machine m_States and starts casts by itself,
 * while the machine's callbacks call the hooks that subclasses override. The mode, set by the
 * class unless the table names one, decides on the states: Active and TriggerCast go through
 * Ready, Casting and Cooldown, Passive stays in Casting until ended, and Special has none.
 */
namespace Game;

/// <summary>One skill of one unit: finds its targets, casts, and cools down.</summary>
public abstract partial class Skill
{
    /// <summary>
    /// BuildStates registers this event for Casting alone and castEvent for Ready alone; triggers
    /// must use the same names.
    /// </summary>
    private const string cancelEvent = "Cancel";
    private const string castEvent = "Cast";

    public SkillMode mode = SkillMode.Special;
    public string name = "";
    public InfoSkill infoSkill = null!;

    /// <summary>The grant that it was made from.</summary>
    public SkillInfo skillInfo = null!;

    public int star;
    public int level;

    /// <summary>Decides which of two skills of one name a unit keeps.</summary>
    public float genericLevel;

    public bool enable = true;
    public bool cancelable;

    /// <summary>The skill goes on while the unit's skills are forbidden.</summary>
    public bool forbidAvoid;

    public bool special;
    public float castDistance;
    public float castRadius;

    /// <summary>Skills that share such a name don't cast themselves at the same time.</summary>
    public string exclusive = "";

    public float duration;
    public float cooldown;
    public ISkillTargetFinder? targetFinder;
    public SkillTarget? target;
    public Unit? unit;
    public Part? part;
    public bool allowCast = true;
    public bool autoCast = true;
    public bool autoFind = true;
    public SkillAttr attr = new();
    public bool isFree;

    /// <summary>Effects that are made once and played again.</summary>
    public readonly Dictionary<string, Effect> effectPlays = [];

    /// <summary>
    /// In Special mode no states are added, so whatever reads the machine asks for the mode first,
    /// through hasStates, isCastable or mode itself.
    /// </summary>
    public readonly StateMachine<SkillState, string> m_States = new();

    /// <summary>Whether it has states at all; special skills only exist.</summary>
    private bool hasStates => mode is SkillMode.Active or SkillMode.TriggerCast or SkillMode.Passive;

    private bool isCastable => mode is SkillMode.Active or SkillMode.TriggerCast;
    private bool isForbidden => !forbidAvoid && unit != null && unit.isForbidSkill;

    /// <summary>Once, when the skill has its attributes: the class sets its mode and collects what it needs of the unit.</summary>
    protected abstract void OnNew();

    /// <summary>At each life of the unit.</summary>
    protected virtual void OnInit() { }

    protected virtual void OnStartCast()
    {
        // An override that leaves out the base call takes no lock, and then other skills with the
        // same exclusive name may cast themselves during this cast.
        if (unit != null && exclusive != "") unit.skillList.ExclusiveLock(exclusive);
    }

    /// <summary>Each frame of the cast; false ends it.</summary>
    protected virtual bool OnCasting()
    {
        // Only a timed TriggerCast whose table asks for it can lose its cast here, when
        // CheckTarget refuses the current target. A cast without a target goes on.
        var watchesTarget = mode == SkillMode.TriggerCast && duration > 0 && infoSkill.generic.checkTargetOnCasting;
        return !watchesTarget || target is null || CheckTarget(target);
    }

    protected virtual void OnEndCast()
    {
        if (unit != null && exclusive != "") unit.skillList.ExclusiveUnlock(exclusive);
    }

    protected virtual void OnReady() { }
    protected virtual void OnFree() { }
    protected virtual void OnDelete() { }
    public virtual bool OnCheckTarget(SkillTarget target) => true;
    protected virtual void OnBuffChange() { }

    /// <summary>A buff that this skill gave has ended.</summary>
    public virtual void OnBuffCancel(BuffCancelReason reason) { }

    public virtual void Call(string method, object? data) { }
    public virtual object? Invoke(string method, object? data) => null;

    /// <summary>The skill's unit, while that is alive and the skill in use.</summary>
    public Unit? CheckUnit() => !isFree && unit.Living() is { isAlive: true } ? unit : null;

    public void New(SkillInfo skillInfo, Unit? unit, Part? part)
    {
        this.unit = unit;
        this.part = part;
        this.skillInfo = skillInfo;
        infoSkill = skillInfo.infoSkill!;
        name = skillInfo.name;
        level = skillInfo.level;
        star = skillInfo.star;
        genericLevel = skillInfo.genericLevel;
        ReloadCastDistance(unit);
        castRadius = infoSkill.target.castRadius;
        targetFinder = TargetFinders.ForSkill(infoSkill.target.finder, name);
        // The finder meets the skill before attr.Load, so cooldown, duration and attr aren't
        // filled yet.
        targetFinder?.OnNew(this);
        attr.Load(skillInfo, unit, detail: false);
        cooldown = attr.cooldown;
        duration = attr.duration;
        CreateEffects();
        // A named method and not a lambda, so that Delete can remove the same handler; one left
        // behind would keep the skill reachable from the unit's buffs.
        if (unit != null) unit.buffList.onBuffChange += HearBuffChange;
        // Needs the numbers of attr.Load, and comes before OnNew so that the class can still
        // replace what is set here.
        TableFields.Fill(this, attr);
        OnNew();
        // Must follow OnNew, whose choices it overrides, and precede OnInit and BuildStates, which
        // then see the final mode.
        TakeFlags(infoSkill.generic);
        // Neither OnNew nor this first OnInit goes through Run: an exception leaves New, and
        // SkillFactory.Create then deletes the skill.
        OnInit();
        targetFinder?.OnInit(this);
        // Comes last because it hands mode, duration and cooldown to the machine. A class that
        // wants other times must set them by OnInit at the latest; changing the fields afterwards
        // doesn't alter the transitions built here.
        BuildStates();
    }

    public void ReloadCastDistance(Unit? unit) =>
        castDistance = GlobalCore.GetAttackDistance(infoSkill.target.castDistance, infoSkill.target.castDistance2Flag, unit);

    private void HearBuffChange() => Run(static skill => skill.OnBuffChange(), nameof(OnBuffChange));

    /// <summary>The skill's table has the last word on what its class has chosen.</summary>
    private void TakeFlags(InfoSkill.Generic generic)
    {
        cancelable = Flag(generic.cancelable, cancelable);
        special = Flag(generic.special, special);
        forbidAvoid = Flag(generic.forbidAvoid, forbidAvoid);
        if (generic.exclusive != "") exclusive = generic.exclusive;
        if (generic.mode != SkillMode._Unknown) mode = generic.mode;
    }

    /// <summary>
    /// The match is exact: "True" with a capital keeps the class's own choice, like any other text.
    /// </summary>
    private static bool Flag(string text, bool own) => text switch
    {
        "true" => true,
        "false" => false,
        _ => own,
    };

    /// <summary>Makes it ready for a new life of its unit.</summary>
    public void Init()
    {
        // Cleared before the hooks run, because CheckUnit gives no unit while this is set.
        isFree = false;
        // A target from the last life must not carry over. The numbers and transitions do, since
        // neither attr.Load nor BuildStates runs again.
        target = null;
        targetFinder?.OnInit(this);
        Run(static skill => skill.OnInit(), nameof(OnInit));
        // Puts a castable skill in Ready without the first cooldown that initCD may give in
        // BuildStates.
        if (isCastable) m_States.ResetCurState(SkillState.Ready);
        else if (mode == SkillMode.Passive) BeginPassive();
    }

    public void Free()
    {
        if (isFree) return;
        // Ends a running cast whether or not it is cancelable. This happens while isFree is still
        // false, so that OnEndCast can release the exclusive lock and isn't refused the unit by
        // CheckUnit on that account.
        if (isCastable) m_States.TriggerEvent(cancelEvent);
        else EndPassive();
        Tweens.Kill(this);
        Run(static skill => skill.OnFree(), nameof(OnFree));
        targetFinder?.OnFree();
        isFree = true;
    }

    public void Delete()
    {
        // SkillFactory also calls Delete after New has thrown, when the handler may not have been
        // added yet; removing it then does nothing.
        if (unit != null) unit.buffList.onBuffChange -= HearBuffChange;
        Run(static skill => skill.OnDelete(), nameof(OnDelete));
        DeleteEffects();
        isFree = true;
        targetFinder?.OnDelete();
        targetFinder = null;
    }

    private void BuildStates()
    {
        if (mode == SkillMode.Passive)
        {
            m_States.AddState(SkillState.Casting, Casting);
            m_States.AddState(SkillState.Ready);
            BeginPassive();
        }
        if (!isCastable) return;
        m_States.AddState(SkillState.Casting, Casting, (_, _, _) => Run(static skill => skill.OnStartCast(), nameof(OnStartCast)));
        m_States.AddState(SkillState.Cooldown, null, (_, _, _) => Run(static skill => skill.OnEndCast(), nameof(OnEndCast)));
        m_States.AddState(SkillState.Ready, null, (_, _, _) => Run(static skill => skill.OnReady(), nameof(OnReady)));
        m_States.AddEvent(SkillState.Casting, cancelEvent, SkillState.Cooldown);
        m_States.AddEvent(SkillState.Ready, castEvent, SkillState.Casting);
        // A TriggerCast ends when its duration is over. An Active cast has no such timer: it lasts
        // until OnCasting returns false or a cancel comes, and the base OnCasting doesn't return
        // false for it.
        if (mode == SkillMode.TriggerCast) m_States.SetStateAutoNext(SkillState.Casting, SkillState.Cooldown, duration);
        m_States.SetStateAutoNext(SkillState.Cooldown, SkillState.Ready, cooldown);
        // With a cooldown of 12 and an initCD of 0.25 the first wait is 3; later ones take the
        // full 12.
        var firstCooldown = Math.Clamp(infoSkill.generic.initCD, 0, 1) * cooldown;
        if (firstCooldown > 0) m_States.SetInitState(SkillState.Cooldown, firstCooldown);
        else m_States.SetInitState(SkillState.Ready);
    }

    private SkillState Casting() => OnCasting() || mode == SkillMode.Passive ? SkillState.Casting : SkillState.Cooldown;

    /// <summary>An error in a hook doesn't keep the skill from its next state, nor its unit from its next life.</summary>
    private void Run(Action<Skill> hook, string hookName)
    {
        try
        {
            // The skill comes as an argument, so the hooks can be static lambdas that capture
            // nothing.
            hook(this);
        }
        catch (Exception error)
        {
            KestLog.Error($"Skill.{hookName} Exception: {error.Message}\n{error.StackTrace}");
        }
    }

    private void BeginPassive()
    {
        // The passive states have no callbacks, hence the direct call of OnStartCast after the
        // state is set.
        m_States.SetInitState(SkillState.Casting);
        Run(static skill => skill.OnStartCast(), nameof(OnStartCast));
    }

    /// <summary>What has ended already doesn't end again.</summary>
    private void EndPassive()
    {
        if (mode != SkillMode.Passive || m_States.curState != SkillState.Casting) return;
        m_States.SetInitState(SkillState.Ready);
        Run(static skill => skill.OnEndCast(), nameof(OnEndCast));
    }

    public virtual SkillState GetSkillState() => hasStates ? m_States.curState : SkillState.Casting;
    public virtual float GetLeftTime() => isCastable ? m_States.leftTime : 0;
    public virtual float GetTotalTime() => isCastable ? m_States.duration : 0;

    public virtual float GetLeftRatio()
    {
        var state = GetSkillState();
        if (!isCastable || (mode == SkillMode.Active && state == SkillState.Casting)) return 1;
        // Shows how much of the current state is left: 2 of 8 gives 0.25. The check for a duration
        // of 0 prevents a division by zero.
        return state == SkillState.Ready || m_States.duration <= 0 ? 0 : m_States.leftTime / m_States.duration;
    }

    public virtual void OnUpdate()
    {
        if (!hasStates || unit == null || !unit.isAlive) return;
        if (isForbidden)
        {
            // While forbidden, the skill gets neither the normal update nor a self-cast, and a
            // passive one that was ended waits in Ready for the ban to pass.
            m_States.OnUpdateFreezeAction(SkillState.Cooldown);
            return;
        }
        m_States.OnUpdate();
        // Read again after the update, so a skill whose cooldown has just ended can cast in the
        // same call.
        if (m_States.curState != SkillState.Ready) return;
        if (mode == SkillMode.Passive) BeginPassive();
        else CastByItself(unit);
    }

    private void CastByItself(Unit unit)
    {
        if (autoFind) FindTarget();
        var isLocked = exclusive != "" && unit.skillList.IsExclusiveLocked(exclusive);
        // Self-casting insists on a target where the skill has a finder; allowNoTargetCast in
        // CanCast helps only direct calls of Cast.
        if (!isLocked && allowCast && autoCast && hasTarget) Cast();
    }

    public virtual void FindTarget()
    {
        // Searching only in Ready keeps the target fixed through the cast and the cooldown.
        if (targetFinder is not null && GetSkillState() == SkillState.Ready) target = targetFinder.Find(target);
    }

    public virtual bool SetTarget(SkillTarget? newTarget)
    {
        if (newTarget is not null && !CheckTarget(newTarget)) return false;
        target = newTarget;
        return true;
    }

    private bool CheckTarget(SkillTarget target) => targetFinder?.Check(target) ?? OnCheckTarget(target);

    public virtual bool CanCast()
    {
        var isAllowed = isCastable && allowCast && enable && !isForbidden;
        return isAllowed && m_States.curState == SkillState.Ready && (hasTarget || infoSkill.target.allowNoTargetCast);
    }

    /// <summary>A skill without a finder needs none.</summary>
    private bool hasTarget => targetFinder is null || target is not null;

    public virtual bool Cast()
    {
        if (!CanCast()) return false;
        if (unit != null) unit.buffList.OnSkillCast(this);
        return m_States.TriggerEvent(castEvent);
    }

    public virtual bool Cancel() => isCastable && cancelable && m_States.TriggerEvent(cancelEvent);

    /// <summary>Returns whether this interrupted a cast.</summary>
    public virtual bool Forbid(float time) => !forbidAvoid && OnForbid(time);

    protected virtual bool OnForbid(float time)
    {
        if (isCastable) return m_States.TriggerEvent(cancelEvent);
        // A ban without a length leaves a passive skill running. After a real one, OnUpdate starts
        // it again once the unit is no longer forbidden.
        if (mode != SkillMode.Passive || time <= 0) return false;
        EndPassive();
        return true;
    }
}
