namespace KestLua;

/// <summary>
/// Owns the scripts: starts them, runs their files and calls their functions by name. Where they don't run, calls do nothing.
/// </summary>
public sealed partial class KestLuaClient : Component
{
    private readonly HashSet<string> _doFileList = [];

    static KestLuaClient() => Engine.OnReset(() => instance = null);

    /// <summary>The client that was made last.</summary>
    public static KestLuaClient? instance { get; private set; }

    public static bool isInit => instance.Living() is { init: true };

    /// <summary>The scripts' own stack at this moment, for the log.</summary>
    public static string stackTrack => GetStackTrack();

    public bool init { get; private set; }
    public LuaState? lua { get; private set; }
    public KestLuaLoader? loader { get; private set; }
    public LuaLooper? loop { get; private set; }

    /// <summary>Measures the scripts while it is attached.</summary>
    public LuaTable? profiler { get; private set; }

    private static LuaState? state => instance.Living()?.lua;

    /// <summary>Makes the client on the given object, or on one of its own that outlives the scenes.</summary>
    public static KestLuaClient Create(SceneObject? attachTo = null)
    {
        if (attachTo == null)
        {
            attachTo = new SceneObject("KestLuaClient");
            attachTo.KeepAcrossScenes();
        }
        return attachTo.Add<KestLuaClient>();
    }

    public static string GetStackTrack() => isInit ? state!.trace : "";

    /// <summary>Runs a script file, unless it has run before; one that failed runs again.</summary>
    public static void DoFile(string filename)
    {
        var client = instance.Living() ?? throw new InvalidOperationException("the scripts aren't running");
        if (client._doFileList.Contains(filename)) return;
        LuaState.live.RunFile(filename);
        client._doFileList.Add(filename);
    }

    /// <summary>The names of the scripts in a folder, also of those that an update has brought.</summary>
    public static List<string> ScriptsIn(string folder) => KestLuaLoader.Instance.NamesIn(folder);

    /// <summary>A global function, or one in a table as "QuestSystem.OnFuelUse"; the caller releases it.</summary>
    public static LuaFunction? GetFunction(string name) => state?.GetFunction(name);

    /// <summary>Makes an object of a script class by calling the New of its table.</summary>
    public static LuaTable? CreateLuaObject(string clazz)
    {
        using var table = state?.GetTable(clazz);
        using var make = table?.GetFunction("New");
        return make?.With(table).Result<LuaTable>();
    }

    public static void LuaGC() => state?.CollectGarbage();

    public static bool CheckFile(string fileName)
    {
        if (instance.Living()?.loader?.HasFile(fileName) == true) return true;
        KestLog.Error("LuaManager.CheckFile: check fail, no file found :" + fileName);
        return false;
    }

    public static bool IsIOS() => OperatingSystem.IsIOS();

    /// <summary>Begins to measure where scripts spend their time.</summary>
    public void AttachProfiler()
    {
        if (profiler is not null || lua is null) return;
        profiler = lua.Load(LuaResources.Bytes("profiler.lua"), "=profiler").Result<LuaTable>();
        profiler!.Begin("start").Run();
    }

    /// <summary>Ends the measurement and writes what it found into the log.</summary>
    public void DetachProfiler()
    {
        if (profiler is null) return;
        KestLog.Info(profiler.Begin("stop").Result<string>() ?? "");
        profiler.Dispose();
        profiler = null;
    }

    /// <summary>Ends the scripts; all handles into them count as missing from now on.</summary>
    public void Close()
    {
        DetachProfiler();
        Destroy(loop);
        loop = null;
        lua?.Dispose();
        lua = null;
        loader = null;
        _doFileList.Clear();
        init = false;
    }

    protected override void OnCreate() => instance = this;

    protected override void OnDestroy() => Close();
}
