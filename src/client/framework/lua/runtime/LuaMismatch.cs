namespace KestLua;

/// <summary>A value of the scripts that isn't what the host expects at this place.</summary>
internal sealed class LuaMismatch(nint L, int index, string wanted) : ScriptMistake($"{wanted} expected, got {NameOf(L, index)}")
{
    private static readonly string[] names =
        ["no value", "nil", "boolean", "userdata", "number", "string", "table", "function", "userdata", "thread", "cdata"];

    internal readonly int index = index;

    internal static string NameOf(nint L, int index) =>
        LuaState.live.objects.At(L, index) is { } target ? HostClass.NameOf(target.GetType()) : names[Lua.Type(L, index) + 1];
}
