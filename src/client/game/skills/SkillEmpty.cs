namespace Game;

/// <summary>A skill that only exists.</summary>
public class SkillEmpty : Skill
{
    protected override void OnNew() { }
}
