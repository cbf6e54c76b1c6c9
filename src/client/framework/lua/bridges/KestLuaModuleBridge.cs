namespace KestLua;

/// <summary>Hands what happens to a scene object on to the functions of a script module, which get no object of their own.</summary>
public class KestLuaModuleBridge : KestLuaBridge
{
    /// <summary>The module: the name of a global table, or a path to one.</summary>
    [Authored] public string luaModule = "";

    private protected override string boundName => luaModule;

    /// <summary>Binds a module, by default the one named like the scene object; gives what its New returns.</summary>
    public override LuaTable? LuaAwake(string moduleName)
    {
        luaModule = moduleName.Length > 0 ? moduleName : name;
        funcUpdate = KestLuaClient.GetFunction(luaModule + ".Update");
        funcFixedUpdate = KestLuaClient.GetFunction(luaModule + ".FixedUpdate");
        funcLateUpdate = KestLuaClient.GetFunction(luaModule + ".LateUpdate");
        Begin("Awake").With(sceneObject, this).Run();
        return Begin("New").Result<LuaTable>();
    }

    protected override void OnApplicationPause(bool paused) => Begin("OnApplicationPause").Run();

    private protected override bool Has(string hook)
    {
        using var function = luaModule == "" ? null : KestLuaClient.GetFunction($"{luaModule}.{hook}");
        return function is not null;
    }

    // Without a module the path would name a global function.
    private protected override LuaCall Begin(string hook) => luaModule == "" ? default : KestLuaClient.Begin($"{luaModule}.{hook}");

    private protected override LuaCall Begin(LuaFunction? function) => function?.Begin() ?? default;
}
