namespace Game;

/// <summary>Stands in for a skill that couldn't be made.</summary>
public class SkillNone(string skillName) : Skill
{
    public readonly string skillName = skillName;

    protected override void OnNew() { }
}
