namespace KestLua;

/// <summary>Makes the panels that scripts open: a copy of a template with a script behind it.</summary>
public sealed class KestLuaUIViewManager : Component
{
    private const string panelFolder = "GUI/Prefab";

    private static KestLuaUIViewManager? _instance;

    static KestLuaUIViewManager() => Engine.OnReset(() => _instance = null);

    public static KestLuaUIViewManager instance => _instance != null ? _instance : Create();

    /// <summary>Adds the manager to an object, or to a new one that ends with the scene.</summary>
    public static KestLuaUIViewManager Create(SceneObject? attachTo = null) =>
        (attachTo != null ? attachTo : new SceneObject("KestLuaViewManager")).Add<KestLuaUIViewManager>();

    /// <summary>Makes a panel with an object of a script class.</summary>
    public LuaTable? CreateClassPanel(SceneObject parent, string templateFolder, string templateName, string luaModuleName) =>
        CreatePanel<KestLuaClassBridge>(parent, templateFolder, templateName, luaModuleName);

    /// <summary>Makes a panel that a script module serves.</summary>
    public LuaTable? CreatePanel(SceneObject parent, string templateFolder, string templateName, string luaModuleName) =>
        CreatePanel<KestLuaModuleBridge>(parent, templateFolder, templateName, luaModuleName);

    public LuaTable? CreateClassPanel(string parentName, string name) =>
        SceneObject.FindActive(parentName) is { } parent ? CreateClassPanel(parent, panelFolder, name, name) : null;

    public LuaTable? CreatePanel(string parentName, string name) =>
        SceneObject.FindActive(parentName) is { } parent ? CreatePanel(parent, panelFolder, name, name) : null;

    /// <summary>Looks for a child path below an object, then below each of its children in turn.</summary>
    public SceneObject? Find(SceneObject p, string name)
    {
        if (p.Find(name) is { } own) return own;
        foreach (var child in p.children)
            if (Find(child, name) is { } found) return found;
        return null;
    }

    protected override void OnCreate() => _instance = this;

    private static LuaTable? CreatePanel<T>(SceneObject parent, string templateFolder, string templateName, string luaName)
        where T : KestLuaBridge
    {
        if (KestResourceManager.instance.Living()?.LoadAsset<SceneObject>(templateFolder, templateName) is not { } template) return null;
        var panel = SceneObject.Instantiate(template);
        panel.name = templateName;
        panel.layer = Layers.Find("Default");
        panel.SetParent(parent);
        panel.localScale = Vector3.one;
        panel.localPosition = Vector3.zero;
        return panel.Add<T>().LuaAwake(luaName);
    }
}
