/*
 * Builds a skill by name for an event to cast, with either the battle's environment unit or a
 * player's base as its caster.
 */
namespace Game;

/// <summary>Makes the skills through which mission events act.</summary>
internal static class EventSkills
{
    internal static Skill ForEnvironment(string name) => Create(name, QXBattle.envUnit, QXBattle.envPart);

    internal static Skill ForBase(string name, int player) => Create(name, QXBattle.GetBase(player), QXBattle.GetBasePart(player));

    private static Skill Create(string name, Unit? caster, Part? part)
    {
        var info = new SkillInfo(name, new VirtualPartProperty(1, 0), 0, 0, -1, "");
        // Throwing on null lets callers cast the result without a check.
        return SkillFactory.Create(info, caster, part, getEmptySkillIfCreateFail: true)
            ?? throw new KeyNotFoundException($"{Tables.info}/Skill has no {name}");
    }
}
