namespace KestLua;

/// <summary>Objects of the host, passed by reference; a destroyed one reaches the scripts as nil.</summary>
internal sealed class ObjectConverter<T> : LuaConverter<T>
{
    internal static readonly ObjectConverter<T> own = new();

    // Among overloads the most special class that an object has wins.
    private static readonly int closeness = typeof(T).IsInterface ? Exact : Exact + HostClass.DepthOf(typeof(T));

    internal override void Push(nint L, T? value)
    {
        object? target = value;
        if (Alive(target)) LuaState.live.objects.Push(L, target);
        else Lua.PushNil(L);
    }

    internal override T? Read(nint L, int index)
    {
        if (LuaState.live.objects.At(L, index) is T target) return target;
        if (Lua.Type(L, index) <= Lua.Nil && default(T) is null) return default;
        throw new LuaMismatch(L, index, HostClass.NameOf(typeof(T)));
    }

    internal override int Fit(nint L, int index)
    {
        if (LuaState.live.objects.At(L, index) is { } target) return target is T ? closeness : No;
        return Lua.Type(L, index) == Lua.Nil && default(T) is null ? Near : No;
    }
}
