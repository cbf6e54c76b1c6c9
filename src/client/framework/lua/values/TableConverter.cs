/*
 * Wraps a script table in a new LuaTable on reading and lets it push itself back, with nil for
 * null.
 */
namespace KestLua;

/// <summary>Tables that the host holds as such.</summary>
internal sealed class TableConverter : LuaConverter<LuaTable>
{
    internal override void Push(nint L, LuaTable? value)
    {
        if (value is null) Lua.PushNil(L);
        else value.Push(L);
    }

    internal override LuaTable? Read(nint L, int index) => Lua.Type(L, index) switch
    {
        <= Lua.Nil => null,
        Lua.Table => new LuaTable(L, index),
        _ => throw new LuaMismatch(L, index, "table"),
    };

    /// <summary>
    /// A table scores Good, 5, so an overload taking a vector wins with Exact, 8, when the table is
    /// one.
    /// </summary>
    internal override int Fit(nint L, int index) => Lua.Type(L, index) switch
    {
        Lua.Table => Good,
        Lua.Nil => Near,
        _ => No,
    };
}
