namespace Game;

/// <summary>One skill of one unit: finds its targets, casts, and cools down.</summary>
public abstract partial class Skill
{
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
        if (unit != null && exclusive != "") unit.skillList.ExclusiveLock(exclusive);
    }

    /// <summary>Each frame of the cast; false ends it.</summary>
    protected virtual bool OnCasting()
    {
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
}
