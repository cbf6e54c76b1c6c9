namespace KestLua;

/// <summary>Tables and functions of the scripts that the host holds as such.</summary>
internal sealed class HandleConverter<T>(int kind, string name, Func<nint, int, T> hold) : LuaConverter<T> where T : LuaHandle
{
    internal override void Push(nint L, T? value)
    {
        if (value is null) Lua.PushNil(L);
        else value.Push(L);
    }

    internal override T? Read(nint L, int index)
    {
        var found = Lua.Type(L, index);
        if (found <= Lua.Nil) return null;
        return found == kind ? hold(L, index) : throw new LuaMismatch(L, index, name);
    }

    internal override int Fit(nint L, int index) => Lua.Type(L, index) switch
    {
        Lua.Nil => Near,
        var found when found != kind => No,
        // A table may also be a vector, which suits a vector better.
        Lua.Table => Good,
        _ => Exact,
    };
}
