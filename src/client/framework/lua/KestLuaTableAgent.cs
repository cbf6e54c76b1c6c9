namespace KestLua;

/// <summary>Works with a table of the scripts that the host knows only as an object; anything else counts as no table.</summary>
public sealed class KestLuaTableAgent(object? luaTalbe)
{
    public LuaTable? table { get; } = luaTalbe as LuaTable;

    public void Set(string name, object? value) => table?.Set(name, value);
    public void Set(int index, object? value) => table?.Set(index, value);
    public object? Get(string name) => table?.Get<object>(name);
    public object? Get(int index) => table?.Get<object>(index);

    /// <summary>Calls a method of the table, which gets the table first.</summary>
    public void Call(string funcName, params ReadOnlySpan<object?> values) => Begin(funcName).WithAll(values).Run();

    public object? Invoke(string funcName, params ReadOnlySpan<object?> values) => Begin(funcName).WithAll(values).Result<object>();

    private LuaCall Begin(string funcName) => table?.Begin(funcName) ?? default;
}
