/*
 * Drives a skill through Ready, Casting and Cooldown with the state machine m_States, which
 * BuildStates fills once mode, duration and cooldown are settled. OnUpdate advances the machine
 * and, in Ready, restarts a passive skill or lets CastByItself look for a target and cast. Cast
 * and Cancel only trigger events; the callbacks registered with the states then call OnStartCast,
 * OnEndCast and OnReady. Passive skills register no such callbacks, so BeginPassive and EndPassive
 * set the state and call the hooks themselves.
 */
namespace Game;

/// <content>Ready, casting and cooling down.</content>
public abstract partial class Skill
{
    private const string cancelEvent = "Cancel";
    private const string castEvent = "Cast";

    private void BuildStates()
    {
        // A passive skill gets no Cooldown, no events and no timed step: it stays in Casting until
        // EndPassive puts it in Ready.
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
        if (mode == SkillMode.TriggerCast) m_States.SetStateAutoNext(SkillState.Casting, SkillState.Cooldown, duration);
        m_States.SetStateAutoNext(SkillState.Cooldown, SkillState.Ready, cooldown);
        // initCD is a share of the cooldown, held between 0 and 1: with a cooldown of 8, an initCD
        // of 0.5 starts with 4 to wait, and one of 3 with the full 8. A result of 0 starts in
        // Ready.
        var firstCooldown = Math.Clamp(infoSkill.generic.initCD, 0, 1) * cooldown;
        if (firstCooldown > 0) m_States.SetInitState(SkillState.Cooldown, firstCooldown);
        else m_States.SetInitState(SkillState.Ready);
    }

    /// <summary>
    /// OnCasting is called first in each mode, so a passive skill still does its work there
    /// although a false from it is ignored.
    /// </summary>
    private SkillState Casting() => OnCasting() || mode == SkillMode.Passive ? SkillState.Casting : SkillState.Cooldown;

    /// <summary>An error in a hook doesn't keep the skill from its next state, nor its unit from its next life.</summary>
    private void Run(Action<Skill> hook, string hookName)
    {
        try
        {
            hook(this);
        }
        catch (Exception error)
        {
            KestLog.Error($"Skill.{hookName} Exception: {error.Message}\n{error.StackTrace}");
        }
    }

    private void BeginPassive()
    {
        m_States.SetInitState(SkillState.Casting);
        Run(static skill => skill.OnStartCast(), nameof(OnStartCast));
    }

    /// <summary>What has ended already doesn't end again.</summary>
    private void EndPassive()
    {
        if (mode != SkillMode.Passive || m_States.curState != SkillState.Casting) return;
        // The state changes before the hook runs, so an OnEndCast that leads back here is stopped
        // by the check above.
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
        return state == SkillState.Ready || m_States.duration <= 0 ? 0 : m_States.leftTime / m_States.duration;
    }

    public virtual void OnUpdate()
    {
        if (!hasStates || unit == null || !unit.isAlive) return;
        if (isForbidden)
        {
            m_States.OnUpdateFreezeAction(SkillState.Cooldown);
            return;
        }
        m_States.OnUpdate();
        if (m_States.curState != SkillState.Ready) return;
        if (mode == SkillMode.Passive) BeginPassive();
        else CastByItself(unit);
    }

    private void CastByItself(Unit unit)
    {
        if (autoFind) FindTarget();
        // The lock holds back self-casting only: CanCast doesn't ask for it, so a direct call of
        // Cast goes ahead.
        var isLocked = exclusive != "" && unit.skillList.IsExclusiveLocked(exclusive);
        if (!isLocked && allowCast && autoCast && hasTarget) Cast();
    }

    public virtual void FindTarget()
    {
        if (targetFinder is not null && GetSkillState() == SkillState.Ready) target = targetFinder.Find(target);
    }

    public virtual bool SetTarget(SkillTarget? newTarget)
    {
        // A refused target leaves the old one in place; null skips the check and clears the
        // target.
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
        // The buffs hear of the cast before the event is triggered, thus ahead of the state
        // change.
        if (unit != null) unit.buffList.OnSkillCast(this);
        return m_States.TriggerEvent(castEvent);
    }

    public virtual bool Cancel() => isCastable && cancelable && m_States.TriggerEvent(cancelEvent);

    /// <summary>Returns whether this interrupted a cast.</summary>
    public virtual bool Forbid(float time) => !forbidAvoid && OnForbid(time);

    protected virtual bool OnForbid(float time)
    {
        // Being forbidden ends a cast even when cancelable is false, which only Cancel respects.
        if (isCastable) return m_States.TriggerEvent(cancelEvent);
        if (mode != SkillMode.Passive || time <= 0) return false;
        EndPassive();
        return true;
    }
}
