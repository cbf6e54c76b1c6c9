namespace KestLua;

/// <summary>Lets the host ask for components that the scripts provide, if they define "Orrery.bind" and "Orrery.addComponent".</summary>
public static class KestHostLuaClient
{
    private static LuaFunction? bindFn_;
    private static LuaFunction? addComponentFn_;

    /// <summary>Looks the two functions up, once after the scripts have started.</summary>
    public static void Init(KestLuaClient luaClient)
    {
        bindFn_ = Find(luaClient, "Orrery.bind");
        addComponentFn_ = Find(luaClient, "Orrery.addComponent");
    }

    /// <summary>Makes the script's object of a component from its written data and the objects that this refers to.</summary>
    public static LuaTable? BindLua(Component bridge, string luaClassName, string data, EngineObject[] references) =>
        Existing(bindFn_).With(bridge, luaClassName, data, references).Result<LuaTable>();

    public static Component? AddComponent(SceneObject go, string type) => Existing(addComponentFn_).With(go, type).Result<Component>();

    private static LuaFunction? Find(KestLuaClient luaClient, string path)
    {
        var found = luaClient.lua?.GetFunction(path);
        if (found is null) KestLog.Debug($"the scripts define no {path}");
        return found;
    }

    private static LuaFunction Existing(LuaFunction? function) =>
        function is { isAlive: true } ? function : throw new InvalidOperationException("the scripts provide no components of their own");
}
