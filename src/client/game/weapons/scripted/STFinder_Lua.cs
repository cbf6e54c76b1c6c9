/*
 * Passes each call of a skill's target finder to the script function of the same name through Call
 * of the base class.
 */
namespace Game;

/// <summary>The scripted finder of a skill.</summary>
public sealed class STFinder_Lua(string clazz) : ScriptedFinder(clazz), ISkillTargetFinder
{
    /// <summary>
    /// nameof ties the script's function names to these methods, so renaming one changes what
    /// scripts must define.
    /// </summary>
    public void OnNew(Skill skill) => Call(nameof(OnNew)).With(skill).Run();
    public void OnInit(Skill skill) => Call(nameof(OnInit)).With(skill).Run();
    public void OnFree() => Call(nameof(OnFree)).Run();
    public SkillTarget? Find(SkillTarget? current) => Call(nameof(Find)).With(current).Result<SkillTarget>();
    public bool Check(SkillTarget? target) => Call(nameof(Check)).With(target).Result<bool>();
}
