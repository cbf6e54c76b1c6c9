/*
 * Turns a table name into a finder, with a script class of that name taking precedence over a
 * registered one. An empty name gives weapons and units the normal finder but leaves a skill
 * without any. Callers must therefore cope with null.
 */
namespace Game;

/// <summary>Makes target finders by the names in the tables. One that can't be made is logged, and its owner goes without.</summary>
internal static class TargetFinders
{
    internal static IWeaponTargetFinder? ForWeapon(string name) =>
        name == "" ? new WTFinder_Normal() : Create<IWeaponTargetFinder>(name, static clazz => new WTFinder_Lua(clazz), "Unit", "");

    internal static IUnitTargetFinder? ForUnit(string name) =>
        name == "" ? new UTFinder_Normal() : Create<IUnitTargetFinder>(name, static clazz => new UTFinder_Lua(clazz), "Unit", "");

    internal static ISkillTargetFinder? ForSkill(string name, string skillName) =>
        name == "" ? null : Create<ISkillTargetFinder>(name, static clazz => new STFinder_Lua(clazz), "Skill", skillName + ":");

    /// <summary>
    /// The role and owner only shape the log text: skill "A" with finder "B" logs "Create
    /// SkillTargetFinder : A:B:" and the message.
    /// </summary>
    private static T? Create<T>(string name, Func<string, T> scripted, string role, string owner) where T : class
    {
        var script = ScriptClass.Named(name);
        try
        {
            return script is null ? ClassRegistry<T>.Create(name) : scripted(script);
        }
        catch (Exception error)
        {
            EngineLog.Error($"Create {role}TargetFinder{(script is null ? "" : "(Lua)")} : {owner}{name}:{error.Message}");
            return null;
        }
    }
}
