using KestLua;

namespace Game;

/// <summary>Classes of the scripts, which a table names with "Lua_" before them.</summary>
internal static class ScriptClass
{
    private const string prefix = "Lua_";

    /// <summary>The script's class behind a name; null for one of the game's own.</summary>
    internal static string? Named(string name) => name.StartsWith(prefix, StringComparison.Ordinal) ? name[prefix.Length..] : null;

    /// <summary>Runs the file of a class and makes an object of it; null when the file has no such class.</summary>
    internal static LuaTable? CreateObject(string folder, string clazz)
    {
        KestLuaClient.DoFile($"{folder}/{clazz}");
        return KestLuaClient.CreateLuaObject(clazz);
    }
}
