using KestLua;

namespace Game;

/// <summary>A skill that has an object of a script class.</summary>
public sealed class SkillLua(string clazz) : SkillEmpty
{
    public LuaTable? lua { get; private set; } = ScriptClass.CreateObject("Skill", clazz);

    protected override void OnDelete()
    {
        lua?.Dispose();
        lua = null;
    }
}
