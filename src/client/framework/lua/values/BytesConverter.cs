/*
 * Copies bytes between host arrays and script texts, with null as nil both ways.
 */
namespace KestLua;

/// <summary>Bytes, which scripts hold as a text.</summary>
internal sealed class BytesConverter : LuaConverter<byte[]>
{
    internal override void Push(nint L, byte[]? value)
    {
        if (value is null) Lua.PushNil(L);
        else LuaText.Push(L, value);
    }

    /// <summary>
    /// Numbers are refused; the bytes are copied because the span holds only while the text stays
    /// on the stack.
    /// </summary>
    internal override byte[]? Read(nint L, int index) => Lua.Type(L, index) switch
    {
        <= Lua.Nil => null,
        Lua.String => [.. LuaText.Bytes(L, index)],
        _ => throw new LuaMismatch(L, index, "string"),
    };

    internal override int Fit(nint L, int index) => Lua.Type(L, index) switch
    {
        Lua.String => Near,
        Lua.Nil => Loose,
        _ => No,
    };
}
