namespace Game;

/// <summary>Base of finders that look among enemies and hand out one record of their own.</summary>
public abstract class SkillTargetFinder : ISkillTargetFinder
{
    private const float keepTime = 0.2f;

    protected readonly SkillTarget _target = new();
    protected Skill skill = null!;
    private float _findTime = -1;

    protected float castDistance => skill.infoSkill.target.castDistance;

    public virtual void OnNew(Skill skill) => this.skill = skill;

    public void OnInit(Skill skill)
    {
        this.skill = skill;
        _findTime = -1;
    }

    public void OnFree() { }
    public void OnDelete() { }

    public bool Check(SkillTarget? target) =>
        target is null || (IsInReach(target) && skill.OnCheckTarget(target));

    private bool IsInReach(SkillTarget target) => target.DistanceCheck(skill.unit!.position, castDistance);

    public SkillTarget? Find(SkillTarget? current)
    {
        if (current is not null && Time.now < _findTime + keepTime && IsInReach(current)) return current;
        _findTime = Time.now;
        if (Search()) return _target;
        _target.single = null;
        return null;
    }

    /// <summary>Fills the record with an enemy that the skill accepts.</summary>
    protected abstract bool Search();
}
