/*
 * Ties the life of a component to one script object and passes the engine's events to it. OnCreate
 * of the base, or a caller such as AddComponent, runs LuaAwake, which makes the object, fills in
 * dataBind, calls Awake and then looks up the functions that are called often. Events go through
 * one of the Begin methods, which pass on nothing while tableObject is null. The static lookups
 * give script tables instead of bridges, and OnDestroy releases what LuaAwake kept.
 */
namespace KestLua;

/// <summary>Gives a scene object a behaviour written as a script class, of which it holds one object.</summary>
public class KestLuaClassBridge : KestLuaBridge, IKestLuaComponentCall
{
    /// <summary>The script's class: the name of its table, or a path to it.</summary>
    [Authored] public string luaClassName = "";

    /// <summary>Values that the script's object gets before its Awake.</summary>
    [Authored] public List<KestLuaDataBind> dataBind = [];

    private LuaFunction? funcOnCall;

    /// <summary>
    /// Null until LuaAwake has made an object, and again after OnDestroy.
    /// </summary>
    public LuaTable? tableObject { get; private set; }

    private protected override string boundName => luaClassName;

    /// <summary>
    /// A new bridge has an empty luaClassName, so its OnCreate binds nothing and this call does. If
    /// the class isn't found the result is null, but the component stays on the object.
    /// </summary>
    public static LuaTable? AddComponent(SceneObject go, string luaClassName) => go.Add<KestLuaClassBridge>().LuaAwake(luaClassName);

    public static LuaTable? GetComponent(SceneObject obj, string typeName) =>
        First(ComponentRange.On<KestLuaClassBridge>(obj), typeName);

    public static LuaTable? GetComponentInChildren(SceneObject obj, string typeName) =>
        First(ComponentRange.Below<KestLuaClassBridge>(obj), typeName);

    /// <summary>
    /// The search starts at the object itself and climbs, so the nearest match wins.
    /// </summary>
    public static LuaTable? GetComponentInParent(SceneObject obj, string typeName) =>
        First(ComponentRange.Above<KestLuaClassBridge>(obj), typeName);

    /// <summary>
    /// An element is null where a bridge bears the class name but has no script object, as after a
    /// failed LuaAwake.
    /// </summary>
    public static LuaTable?[] GetComponents(SceneObject obj, string typeName) =>
        All(ComponentRange.On<KestLuaClassBridge>(obj), bridge => bridge.IsType(typeName));

    public static LuaTable?[] GetComponentsInChildren(SceneObject obj, string typeName) =>
        All(ComponentRange.Below<KestLuaClassBridge>(obj), bridge => bridge.IsType(typeName));

    /// <summary>Compares the component's own class, not that of the script.</summary>
    public static LuaTable?[] GetComponentsInParent(SceneObject obj, string typeName) =>
        All(ComponentRange.Above<KestLuaClassBridge>(obj), bridge => bridge.GetType().Name == typeName);

    /// <summary>
    /// Compares the text exactly as it was bound: a bridge bound by the path "UI.Shop" doesn't
    /// answer to "Shop", nor to the name of a script class above its own.
    /// </summary>
    public bool IsType(string typeName) => luaClassName == typeName;

    /// <summary>Makes the script's object, unless there is one already.</summary>
    public override LuaTable? LuaAwake(string className)
    {
        // A second call gives the same object, even for another class name, and leaves
        // luaClassName as it was.
        if (tableObject is { isAlive: true }) return tableObject;
        luaClassName = className;
        // Without a running client this is null too, so the warning about a missing class can also
        // mean that the scripts aren't up.
        using var table = KestLuaClient.instance.Living()?.lua?.GetTable(className);
        if (table is null) return Missing("class");
        using var make = table.GetFunction("New");
        if (make is null) return Missing("New function");
        // New gets the class table as its first argument, as in a call with a colon.
        tableObject = make.With(table).Result<LuaTable>();
        if (tableObject is null) return null;
        // Must come before Awake, which may read these fields. When two entries share a name, the
        // later one is written last.
        foreach (var bind in dataBind) bind.Apply(tableObject);
        Begin("Awake").With(sceneObject, this).Run();
        // Looked up after Awake, so functions that Awake puts on the object are found. These four
        // are then kept: replacing one on the table later doesn't change what is called.
        funcUpdate = tableObject.GetFunction("Update");
        funcFixedUpdate = tableObject.GetFunction("FixedUpdate");
        funcLateUpdate = tableObject.GetFunction("LateUpdate");
        funcOnCall = tableObject.GetFunction("OnCall");
        return tableObject;
    }

    public virtual IKestMessage? OnCall(IKestMessage message) => Begin(funcOnCall).With(message).Result<IKestMessage>();

    protected override void OnApplicationPause(bool paused) => Begin("OnApplicationPause").With(paused).Run();
    protected override void OnContactBegin(Contact contact) => Forward(contact, "OnCollisionEnter2D", "OnTriggerEnter2D");
    protected override void OnContactStay(Contact contact) => Forward(contact, "OnCollisionStay2D", "OnTriggerStay2D");
    protected override void OnContactEnd(Contact contact) => Forward(contact, "OnCollisionExit2D", "OnTriggerExit2D");

    protected override void OnDestroy()
    {
        // Comes first because it calls the script's OnDestroy, which still needs tableObject.
        base.OnDestroy();
        funcOnCall?.Dispose();
        tableObject?.Dispose();
        tableObject = null;
    }

    private protected override bool Has(string hook) => tableObject?.HasFunction(hook) == true;
    private protected override LuaCall Begin(string hook) => tableObject?.Begin(hook) ?? default;

    /// <summary>
    /// Passes the object as the first argument, since a function that was looked up before doesn't
    /// carry it.
    /// </summary>
    private protected override LuaCall Begin(LuaFunction? function) =>
        tableObject is null ? default : function?.With(tableObject) ?? default;

    // The engine knows one kind of contact; a script takes it whole or only learns the other collider.
    private void Forward(Contact contact, string withContact, string withCollider)
    {
        // A contact would cost memory on its way, also to a function that isn't there.
        if (tableObject?.HasFunction(withContact) == true) Begin(withContact).With(contact).Run();
        // Runs as well as the call above, not instead of it: a script with both functions gets two
        // calls for one contact.
        Begin(withCollider).With(contact.other).Run();
    }

    private LuaTable? Missing(string what)
    {
        KestLog.Warning($"KestLuaClassBridge: {what} no found, class={luaClassName}", this);
        return null;
    }

    private static LuaTable? First(Scratch<KestLuaClassBridge> range, string typeName)
    {
        using (range) return range.list.Find(bridge => bridge.IsType(typeName)).Living()?.tableObject;
    }

    private static LuaTable?[] All(Scratch<KestLuaClassBridge> range, Func<KestLuaClassBridge, bool> isWanted)
    {
        // The query is lazy, so it is copied into an array before the rented list is given back.
        using (range) return [.. range.list.Where(isWanted).Select(bridge => bridge.tableObject)];
    }
}
