namespace Game;

/// <summary>The scripted finder of a skill.</summary>
public sealed class STFinder_Lua(string clazz) : ScriptedFinder(clazz), ISkillTargetFinder
{
    public void OnNew(Skill skill) { }
    public void OnInit(Skill skill) { }
    public void OnFree() { }
    public SkillTarget? Find(SkillTarget? current) => null;
    public bool Check(SkillTarget? target) => false;
}
