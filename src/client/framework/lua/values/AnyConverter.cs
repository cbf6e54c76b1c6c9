/*
 * Converts by the value's own type on the way in and by the script's type on the way out, leaving
 * the work to the converter or handle that suits it.
 */
namespace KestLua;

/// <summary>Values whose kind only shows when they are passed.</summary>
internal sealed class AnyConverter : LuaConverter<object>
{
    internal override void Push(nint L, object? value)
    {
        // A Type is looked up as Type itself, since GetType() on it gives the runtime's own
        // subclass.
        if (value is null) Lua.PushNil(L);
        else if (value.GetType() == typeof(object)) LuaState.live.objects.Push(L, value);
        else Of(value is Type ? typeof(Type) : value.GetType()).PushBoxed(L, value);
    }

    /// <summary>
    /// An absent value, whose type lies one below nil, also reads as null.
    /// </summary>
    internal override object? Read(nint L, int index) => Lua.Type(L, index) switch
    {
        <= Lua.Nil => null,
        Lua.Boolean => Lua.ToBoolean(L, index) != 0,
        Lua.Number => Lua.ToNumber(L, index),
        Lua.String => LuaText.Read(L, index),
        Lua.Table => LuaClasses.OfObject(L, index) is { } light ? Of(light.type).ReadBoxed(L, index) : new LuaTable(L, index),
        Lua.Function => new LuaFunction(L, index),
        _ => LuaState.live.objects.At(L, index) ?? throw new LuaMismatch(L, index, "a value that the host knows"),
    };

    internal override int Fit(nint L, int index) => Loose;
}
