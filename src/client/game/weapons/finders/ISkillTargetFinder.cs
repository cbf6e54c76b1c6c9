namespace Game;

/// <summary>Chooses what a skill is cast at.</summary>
public interface ISkillTargetFinder
{
    /// <summary>The target to cast at now; may be the current one.</summary>
    SkillTarget? Find(SkillTarget? current);

    bool Check(SkillTarget? target);
    void OnNew(Skill skill);
    void OnInit(Skill skill);
    void OnFree();
    void OnDelete();
}
