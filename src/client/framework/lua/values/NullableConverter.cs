/*
 * Handles nil itself and leaves each present value to the converter of T, whose Read may throw on
 * nil.
 */
namespace KestLua;

/// <summary>Values that may be missing; nil stands for none.</summary>
internal sealed class NullableConverter<T> : LuaConverter<T?> where T : struct
{
    internal override void Push(nint L, T? value)
    {
        if (value is { } there) LuaConverter<T>.it.Push(L, there);
        else Lua.PushNil(L);
    }

    internal override T? Read(nint L, int index) => Lua.Type(L, index) <= Lua.Nil ? null : LuaConverter<T>.it.Read(L, index);

    /// <summary>
    /// Just nil is answered here; an absent argument goes on to T's own Fit.
    /// </summary>
    internal override int Fit(nint L, int index) => Lua.Type(L, index) == Lua.Nil ? Near : LuaConverter<T>.it.Fit(L, index);
}
