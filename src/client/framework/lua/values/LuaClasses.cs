namespace KestLua;

/// <summary>Tells which host class stands behind a table of the scripts.</summary>
internal static class LuaClasses
{
    /// <summary>The class of a light value such as a vector; null for the scripts' own tables.</summary>
    internal static HostClass? OfObject(nint L, int index) => Find(L, index, "__object"u8);

    /// <summary>The class whose static members the table gives.</summary>
    internal static HostClass? Itself(nint L, int index) => Find(L, index, "__class"u8);

    private static HostClass? Find(nint L, int index, ReadOnlySpan<byte> mark)
    {
        if (Lua.Type(L, index) != Lua.Table || Lua.GetMetatable(L, index) == 0) return null;
        LuaText.Push(L, mark);
        Lua.RawGet(L, -2);
        var found = Lua.Type(L, -1) == Lua.Number ? HostClass.At((int)Lua.ToNumber(L, -1)) : null;
        Lua.Pop(L, 2);
        return found;
    }
}
