namespace KestLua;

/// <summary>The few functions by which the scripts' side of the bridge asks the host.</summary>
internal static class HostBridge
{
    /// <summary>Gives the mark by which failed calls are known.</summary>
    internal static readonly HostFunction failed = new("failed", 1, L =>
    {
        Lua.PushMark(L, HostFunction.Failed);
        return 1;
    });

    /// <summary>Takes class, kind (static or not), name and purpose (writing or not).</summary>
    internal static readonly HostFunction member = new("member", 1, L =>
    {
        var found = HostClass.At((int)Lua.ToNumber(L, 1)).Member(LuaText.Read(L, 3)!, Lua.ToBoolean(L, 2) != 0, Lua.ToBoolean(L, 4) != 0);
        found.function.Push(L);
        Lua.PushBoolean(L, found.isMethod ? 1 : 0);
        return 2;
    });

    /// <summary>The number of the class with this name, true for a group of classes, or nil.</summary>
    internal static readonly HostFunction type = new("class", 1, L =>
    {
        var name = LuaText.Read(L, 1)!;
        if (HostClasses.Find(name) is { } found) Lua.PushNumber(L, HostClass.Of(found).id);
        else if (HostClasses.IsGroup(name)) Lua.PushBoolean(L, 1);
        else Lua.PushNil(L);
        return 1;
    });

    /// <summary>Compares as the host does: a destroyed object equals only another one that is gone.</summary>
    internal static readonly HostFunction equals = new("==", 1, L =>
    {
        var a = LuaConverter<object>.it.Read(L, 1);
        var b = LuaConverter<object>.it.Read(L, 2);
        var isSame = Alive(a) ? Alive(b) && a.Equals(b) : !Alive(b);
        Lua.PushBoolean(L, isSame ? 1 : 0);
        return 1;
    });

    internal static readonly HostFunction text = new("tostring", 1, L =>
    {
        LuaText.Push(L, LuaConverter<object>.it.Read(L, 1)?.ToString() ?? "");
        return 1;
    });

    internal static readonly HostFunction collected = new("__gc", 1, L =>
    {
        LuaState.live.objects.Release(L);
        return 0;
    });

    internal static readonly HostFunction readFile = new("readFile", 1, L =>
    {
        LuaConverter<byte[]>.it.Push(L, LuaFiles.instance?.ReadFile(LuaText.Read(L, 1)!)!);
        return 1;
    });
}
