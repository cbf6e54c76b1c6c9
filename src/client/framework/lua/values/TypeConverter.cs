/*
 * Pushes a type as its class table and finds it again through the class mark in that table's
 * metatable.
 */
namespace KestLua;

/// <summary>Host classes as such, for which scripts name the class itself.</summary>
internal sealed class TypeConverter : LuaConverter<Type>
{
    internal override void Push(nint L, Type? value)
    {
        if (value is null) Lua.PushNil(L);
        else LuaState.live.objects.ClassTable(value).Push(L);
    }

    internal override Type? Read(nint L, int index) =>
        Lua.Type(L, index) <= Lua.Nil ? null : LuaClasses.Itself(L, index)?.type ?? throw new LuaMismatch(L, index, "class");

    /// <summary>
    /// Nil carries no mark and gets No, though Read turns it into null.
    /// </summary>
    internal override int Fit(nint L, int index) => LuaClasses.Itself(L, index) is null ? No : Exact;
}
