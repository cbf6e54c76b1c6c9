/*
 * Passes a char as a text and reads one back by its length.
 */
namespace KestLua;

/// <summary>Single characters, which are texts to scripts.</summary>
internal sealed class CharConverter : LuaConverter<char>
{
    internal override void Push(nint L, char value) => LuaText.Push(L, value.ToString());

    /// <summary>
    /// Exactly one UTF-16 unit passes: "é" or the number 7 does, "" and "😀" throw.
    /// </summary>
    internal override char Read(nint L, int index) =>
        LuaText.Read(L, index) is [var character] ? character : throw new LuaMismatch(L, index, "character");

    internal override int Fit(nint L, int index) => Lua.Type(L, index) == Lua.String ? Good : No;
}
