/*
 * Turns script functions into new LuaFunction handles on reading, and lets a handle push itself on
 * the way back; null and nil stand for each other.
 */
namespace KestLua;

/// <summary>Script functions that the host holds as such.</summary>
internal sealed class FunctionConverter : LuaConverter<LuaFunction>
{
    internal override void Push(nint L, LuaFunction? value)
    {
        if (value is null) Lua.PushNil(L);
        else value.Push(L);
    }

    internal override LuaFunction? Read(nint L, int index) => Lua.Type(L, index) switch
    {
        <= Lua.Nil => null,
        Lua.Function => new LuaFunction(L, index),
        _ => throw new LuaMismatch(L, index, "function"),
    };

    /// <summary>
    /// Nil scores Near, but an absent argument, whose type lies below Lua.Nil, gets No although
    /// Read gives null for it.
    /// </summary>
    internal override int Fit(nint L, int index) => Lua.Type(L, index) switch
    {
        Lua.Function => Exact,
        Lua.Nil => Near,
        _ => No,
    };
}
