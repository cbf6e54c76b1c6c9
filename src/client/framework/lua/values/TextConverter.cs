/*
 * Passes strings through LuaText, with nil for null; a value for which LuaText.Read gives null is
 * a mismatch.
 */
namespace KestLua;

/// <summary>Texts; a number is taken as its text.</summary>
internal sealed class TextConverter : LuaConverter<string>
{
    internal override void Push(nint L, string? value)
    {
        if (value is null) Lua.PushNil(L);
        else LuaText.Push(L, value);
    }

    internal override string? Read(nint L, int index) =>
        Lua.Type(L, index) <= Lua.Nil ? null : LuaText.Read(L, index) ?? throw new LuaMismatch(L, index, "string");

    /// <summary>
    /// A number gets No here, so overload choice doesn't count it as text.
    /// </summary>
    internal override int Fit(nint L, int index) => Lua.Type(L, index) switch
    {
        Lua.String => Exact,
        Lua.Nil => Near,
        _ => No,
    };
}
