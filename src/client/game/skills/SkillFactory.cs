namespace Game;

/// <summary>Turns the grant of a skill into the skill.</summary>
public static class SkillFactory
{
    /// <summary>None for a skill that only has texts, or when its class fails.</summary>
    public static Skill? Create(SkillInfo skillInfo, Unit? unit, Part? part, bool getEmptySkillIfCreateFail)
    {
        if (skillInfo.infoSkill?.generic.clazz is null or "" or "SkillShowOnly") return null;
        Skill? skill = null;
        try
        {
            skill = ClassRegistry<Skill>.Create(skillInfo.infoSkill.generic.clazz);
            skill.New(skillInfo, unit, part);
            return skill;
        }
        catch (Exception error)
        {
            skill?.Delete();
            KestLog.Warning($"Create Skill fail : {skillInfo.name}:{error.Message}", error.StackTrace);
            return getEmptySkillIfCreateFail ? new SkillNone(skillInfo.name) : null;
        }
    }

    public static SkillMode CalcSkillMode(SkillInfo skillInfo, Unit? unit, Part? part) =>
        Create(skillInfo, unit, part, false) is { } skill ? skill.mode : SkillMode.Special;
}
