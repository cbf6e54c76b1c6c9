using KestLua;

namespace Game;

/// <summary>A buff that has an object of a script class.</summary>
public sealed class BuffLua(string clazz) : Buff
{
    private LuaTable? tableObject = ScriptClass.CreateObject("Buff", clazz);

    public override LuaTable? lua => tableObject;

    /// <summary>The script's object of the skill that gave it.</summary>
    public LuaTable? srcSkillLua => (srcSkill as SkillLua)?.lua;

    protected override void OnDelete()
    {
        tableObject?.Dispose();
        tableObject = null;
    }
}
