namespace Game;

/// <summary>Turns the grant of a skill into the skill.</summary>
public static class SkillFactory
{
    /// <summary>None for a skill that only has texts, or when its class fails.</summary>
    public static Skill? Create(SkillInfo skillInfo, Unit? unit, Part? part, bool getEmptySkillIfCreateFail)
    {
        if (skillInfo.infoSkill?.generic.clazz is not { } clazz || clazz is "" or "SkillShowOnly") return null;
        Skill? skill = null;
        var script = ScriptClass.Named(clazz);
        try
        {
            skill = script is null ? ClassRegistry<Skill>.Create(clazz) : new SkillLua(script);
            skill.New(skillInfo, unit, part);
            return skill;
        }
        catch (Exception error)
        {
            skill?.Delete();
            KestLog.Warning($"Create Skill{(script is null ? "" : "(lua)")} fail : {skillInfo.name}:{error.Message}", error.StackTrace);
            return getEmptySkillIfCreateFail ? new SkillNone(skillInfo.name) : null;
        }
    }

    public static SkillMode CalcSkillMode(SkillInfo skillInfo, Unit? unit, Part? part) =>
        Create(skillInfo, unit, part, false) is { } skill ? skill.mode : SkillMode.Special;
}
