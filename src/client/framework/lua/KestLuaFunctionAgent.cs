namespace KestLua;

/// <summary>Reads globals of the scripts and calls their functions with values of any kind.</summary>
public static class KestLuaFunctionAgent
{
    public static object? Get(string fullName) => KestLuaClient.instance.Living()?.lua?.Get<object>(fullName);

    public static void Call(string funcName, params ReadOnlySpan<object?> values) => KestLuaClient.Begin(funcName).WithAll(values).Run();

    public static object? Invoke(string funcName, params ReadOnlySpan<object?> values) =>
        KestLuaClient.Begin(funcName).WithAll(values).Result<object>();
}
