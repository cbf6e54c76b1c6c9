namespace Game;

/// <summary>Turns the grant of a skill into the skill.</summary>
public static class SkillFactory
{
    public static Skill? Create(SkillInfo skillInfo, Unit? unit, Part? part, bool getEmptySkillIfCreateFail) => throw new NotImplementedException();
    public static SkillMode CalcSkillMode(SkillInfo skillInfo, Unit? unit, Part? part) => throw new NotImplementedException();
}
