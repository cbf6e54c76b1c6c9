/*
 * Passes the events of a guide step on to methods of the same name on a script object, so a step
 * can be written in Lua. LuaAwake makes that object, either from OnCreate when a class is authored
 * or when called by the code that adds the component. While there is no object, Begin hands out a
 * default call and both conditions count as met. The component owns the object and its update
 * function and disposes of them in OnDestroy.
 */
namespace Game;

/// <summary>A step function of the guide that is an object of a script class.</summary>
public class KestUIGuideFunctionLua : KestUIGuideFunction
{
    [Authored] public string luaFile = "";
    [Authored] public string luaClassName = "";

    /// <summary>
    /// Looked up once in LuaAwake, since it is called on each step of the engine.
    /// </summary>
    private LuaFunction? funcUpdate;

    public LuaTable? tableObject { get; private set; }

    protected override void OnCreate()
    {
        // The file runs first, because it may be what defines the class.
        if (luaFile != "") KestLuaClient.DoFile(luaFile);
        if (luaClassName != "") LuaAwake(luaClassName, null);
    }

    /// <summary>Makes the script's object, unless there is one already.</summary>
    public virtual LuaTable? LuaAwake(string className, string? doLuaFile)
    {
        // A second call gets the first object, even if it names another class.
        if (tableObject is not null) return tableObject;
        if (!string.IsNullOrEmpty(doLuaFile)) KestLuaClient.DoFile(doLuaFile);
        luaClassName = className;
        // The class table and its constructor are released on return; the object made from them is
        // kept.
        using var table = KestLuaClient.instance.Living()?.lua?.GetTable(className);
        using var make = table?.GetFunction("New");
        if (make is null)
        {
            // There is no constructor in either case; whether the table exists tells which message
            // fits.
            var missing = table is null ? "Function_Lua: class" : "KestLuaClassBridge: New function";
            KestLog.Warning($"{missing} no found, class={className}");
            return null;
        }
        tableObject = make.With(table).Result<LuaTable>();
        // Awake runs before Update is looked up, so an Update that Awake puts on the object is
        // found as well.
        Begin("Awake").With(sceneObject, this).Run();
        funcUpdate = tableObject?.GetFunction("Update");
        return tableObject;
    }

    public override void Init(KestUIGuideInfoFunction infoFunction, KestUIGuideInfoItem infoItem)
    {
        base.Init(infoFunction, infoItem);
        // The hook is named after the C# method, so renaming one of these methods changes what
        // scripts must define.
        Begin(nameof(Init)).With(infoFunction, infoItem).Run();
    }

    public override bool EnterCondition() => Ask(nameof(EnterCondition));
    public override bool LeaveCondition() => Ask(nameof(LeaveCondition));
    public override void OnFocusCheck(KestUIGuideFocus[] focus) => Begin(nameof(OnFocusCheck)).With(focus).Run();

    public override void Show(KestUIGuideFocus[] focus)
    {
        base.Show(focus);
        Begin(nameof(Show)).With(focus).Run();
    }

    public override void Hide()
    {
        base.Hide();
        Begin(nameof(Hide)).Run();
    }

    protected override void OnStart() => Begin("Start").With(this).Run();
    /// <summary>
    /// The function is called by itself, so the object has to be passed as its first argument.
    /// </summary>
    protected override void OnStep() => funcUpdate?.With(tableObject).Run();
    protected override void OnEnable() => Begin(nameof(OnEnable)).Run();
    protected override void OnDisable() => Begin(nameof(OnDisable)).Run();
    protected override void OnApplicationQuit() => Begin(nameof(OnApplicationQuit)).Run();
    protected override void OnApplicationPause(bool paused) => Begin(nameof(OnApplicationPause)).With(paused).Run();

    protected override void OnDestroy()
    {
        // The script hears of the end while its object still lives; only then are the references
        // released and cleared.
        Begin(nameof(OnDestroy)).Run();
        funcUpdate?.Dispose();
        tableObject?.Dispose();
        funcUpdate = null;
        tableObject = null;
    }

    private LuaCall Begin(string hook) => tableObject?.Begin(hook) ?? default;

    /// <summary>
    /// Without an object, or without a method of that name, the answer is true, so a script need
    /// define only the conditions it cares about.
    /// </summary>
    private bool Ask(string condition) => tableObject?.HasFunction(condition) != true || Begin(condition).Result<bool>();
}
