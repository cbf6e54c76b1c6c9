namespace KestLua;

/// <summary>A hold on a table of the scripts.</summary>
public sealed class LuaTable : LuaHandle
{
    internal LuaTable(nint L, int index) : base(L, index) { }

    /// <summary>Reads a field as a script would; a missing one gives the type's default.</summary>
    public T? Get<T>(string name) => Get<string, T>(name);

    public T? Get<T>(int index) => Get<int, T>(index);

    /// <summary>Writes a field or item as a script would.</summary>
    public void Set<TKey, T>(TKey key, T value)
    {
        if (isAlive) state.set.With(this, key, value).Run();
    }

    /// <summary>Writes a field past whatever the table does on writes.</summary>
    public void RawSet<T>(string name, T value)
    {
        if (!isAlive) return;
        var L = state.running;
        Push(L);
        LuaText.Push(L, name);
        LuaConverter<T>.it.Push(L, value);
        Lua.RawSet(L, -3);
        Lua.Pop(L, 1);
    }

    /// <summary>Reads a field that the table itself holds.</summary>
    internal T? RawGet<T>(string name)
    {
        var L = state.running;
        Push(L);
        LuaText.Push(L, name);
        Lua.RawGet(L, -2);
        var value = LuaConverter<T>.it.ReadOrDefault(L, Lua.Top(L));
        Lua.Pop(L, 2);
        return value;
    }

    /// <summary>The function under a name, also one of the table's class; null when there is none.</summary>
    public LuaFunction? GetFunction(string name) => isAlive ? state.getFunction.With(this, name).Result<LuaFunction>() : null;

    public bool HasFunction(string name) => isAlive && state.getFunction.With(this, name).Result<bool>();

    /// <summary>Begins a call of the function under this name with the table itself as first argument.</summary>
    public LuaCall Begin(string method) => isAlive ? state.callMethod.With(this, method) : default;

    private T? Get<TKey, T>(TKey key) => isAlive ? state.get.With(this, key).Result<T>() : default;
}
