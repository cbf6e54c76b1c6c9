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

    /// <summary>It goes on while the unit's skills are forbidden.</summary>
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

    public StateMachine<SkillState, string>? m_States;

    public virtual SkillState GetSkillState() => throw new NotImplementedException();
    public virtual float GetLeftTime() => throw new NotImplementedException();
    public virtual float GetTotalTime() => throw new NotImplementedException();
    public virtual float GetLeftRatio() => throw new NotImplementedException();

    /// <summary>Once, when the skill has its attributes: the class sets its mode and collects what it needs of the unit.</summary>
    protected abstract void OnNew();

    /// <summary>At each life of the unit.</summary>
    protected virtual void OnInit() { }

    protected virtual void OnStartCast() => throw new NotImplementedException();

    /// <summary>Each frame of the cast; false ends it.</summary>
    protected virtual bool OnCasting() => throw new NotImplementedException();

    protected virtual void OnEndCast() => throw new NotImplementedException();
    protected virtual void OnReady() { }
    protected virtual void OnFree() { }
    protected virtual void OnDelete() { }
    public virtual bool OnCheckTarget(SkillTarget target) => true;
    protected virtual void OnBuffChange() { }

    /// <summary>A buff that this skill gave has ended.</summary>
    public virtual void OnBuffCancel(BuffCancelReason reason) { }

    public virtual bool SetTarget(SkillTarget? newTarget) => throw new NotImplementedException();
    public virtual void FindTarget() => throw new NotImplementedException();
    public virtual bool CanCast() => throw new NotImplementedException();
    public virtual bool Cast() => throw new NotImplementedException();
    public virtual bool Cancel() => throw new NotImplementedException();
    public virtual void OnUpdate() => throw new NotImplementedException();

    /// <summary>Returns whether this interrupted a cast.</summary>
    public virtual bool Forbid(float time) => !forbidAvoid && OnForbid(time);

    protected virtual bool OnForbid(float time) => throw new NotImplementedException();
    public virtual void Call(string method, object? data) { }
    public virtual object? Invoke(string method, object? data) => null;

    public void New(SkillInfo skillInfo, Unit? unit, Part? part) => throw new NotImplementedException();

    /// <summary>Makes it ready for a new life of its unit.</summary>
    public void Init() => throw new NotImplementedException();

    public void Free() => throw new NotImplementedException();
    public void Delete() => throw new NotImplementedException();
    public void ReloadCastDistance(Unit unit) => throw new NotImplementedException();

    /// <summary>Its unit, while that is alive and the skill in use.</summary>
    public Unit? CheckUnit() => !isFree && unit is { isAlive: true } ? unit : null;
}
