using System.Diagnostics;

namespace KestLua;

/// <summary>
/// Owns the scripts: starts them, runs their files and calls their functions by name. Where they don't run, calls do nothing.
/// </summary>
public sealed class KestLuaClient : Component
{
    // The forms in which scripts come: source, or compiled for the size of a pointer.
    private const int source = 0, compiled32 = 1, compiled64 = 2;

    private static readonly string[] formNames = ["Text Mode", "BitCode32", "BitCode64"];
    private static readonly string[] checkPaths = ["Data/LuaCheck/LuaCheck", "Data/LuaCheck/LuaCheck.32", "Data/LuaCheck/LuaCheck.64"];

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

    /// <summary>Begins a call to which arguments of any number and type can be added.</summary>
    public static LuaCall Begin(string funcName) => state?.Begin(funcName) ?? default;

    public static void Call(string funcName) => Begin(funcName).Run();
    public static void Call(string funcName, object? p1) => Call<object?>(funcName, p1);
    public static void Call(string funcName, object? p1, object? p2) => Call<object?, object?>(funcName, p1, p2);
    public static void Call<T1>(string funcName, T1 p1) => Begin(funcName).With(p1).Run();
    public static void Call<T1, T2>(string funcName, T1 p1, T2 p2) => Begin(funcName).With(p1, p2).Run();
    public static void Call<T1, T2, T3>(string funcName, T1 p1, T2 p2, T3 p3) => Begin(funcName).With(p1, p2, p3).Run();
    public static void Call<T1, T2, T3, T4>(string funcName, T1 p1, T2 p2, T3 p3, T4 p4) => Begin(funcName).With(p1, p2, p3, p4).Run();

    public static void Call<T1, T2, T3, T4, T5>(string funcName, T1 p1, T2 p2, T3 p3, T4 p4, T5 p5) =>
        Begin(funcName).With(p1, p2, p3, p4).With(p5).Run();

    public static void Call<T1, T2, T3, T4, T5, T6>(string funcName, T1 p1, T2 p2, T3 p3, T4 p4, T5 p5, T6 p6) =>
        Begin(funcName).With(p1, p2, p3, p4).With(p5, p6).Run();

    /// <summary>Calls a function that only takes note of what has happened: its errors are logged, and the caller goes on.</summary>
    public static void Announce(string funcName) => Begin(funcName).RunOrLog();

    public static void Announce<T1>(string funcName, T1 p1) => Begin(funcName).With(p1).RunOrLog();
    public static void Announce<T1, T2>(string funcName, T1 p1, T2 p2) => Begin(funcName).With(p1, p2).RunOrLog();
    public static void Announce<T1, T2, T3>(string funcName, T1 p1, T2 p2, T3 p3) => Begin(funcName).With(p1, p2, p3).RunOrLog();

    /// <summary>Calls a function and gives its first result, or the type's default where there is none.</summary>
    public static object? Invoke(string funcName) => Invoke<object>(funcName);

    public static object? Invoke(string funcName, object? p1) => Invoke<object?, object>(funcName, p1);
    public static object? Invoke(string funcName, object? p1, object? p2) => Invoke<object?, object?, object>(funcName, p1, p2);
    public static R? Invoke<R>(string funcName) => Begin(funcName).Result<R>();
    public static R? Invoke<T1, R>(string funcName, T1 p1) => Begin(funcName).With(p1).Result<R>();
    public static R? Invoke<T1, T2, R>(string funcName, T1 p1, T2 p2) => Begin(funcName).With(p1, p2).Result<R>();
    public static R? Invoke<T1, T2, T3, R>(string funcName, T1 p1, T2 p2, T3 p3) => Begin(funcName).With(p1, p2, p3).Result<R>();

    public static R? Invoke<T1, T2, T3, T4, R>(string funcName, T1 p1, T2 p2, T3 p3, T4 p4) =>
        Begin(funcName).With(p1, p2, p3, p4).Result<R>();

    public static R? Invoke<T1, T2, T3, T4, T5, R>(string funcName, T1 p1, T2 p2, T3 p3, T4 p4, T5 p5) =>
        Begin(funcName).With(p1, p2, p3, p4).With(p5).Result<R>();

    /// <summary>Starts the scripts and runs "Main"; an error in it goes to the caller. After a failure a new start can be tried.</summary>
    public bool Init(bool enableBitCode)
    {
        try
        {
            init = Start(enableBitCode);
            return init;
        }
        finally
        {
            if (!init) Close();
        }
    }

    private bool Start(bool enableBitCode)
    {
        loader = KestLuaLoader.Instance;
        lua = new LuaState();
        OpenLibs();
        if (KestLuaWrapBind.instance is { } binder) binder.Bind(lua);
        else KestLog.MError("KestLuaClient", "KestLuaWrapBind.instance is null.");
        if (!ChooseForm(enableBitCode && KestURConfig.luaEnableBitCode)) return false;
        lua.Start();
        StartLooper();
        RunMain();
        return true;
    }

    /// <summary>Opens the modules that scripts can require beside the language's own.</summary>
    public void OpenLibs()
    {
        lua!.SetModule("pb", lua.Load(LuaResources.Bytes("pb.lua"), "=pb"));
        lua.OpenLibrary("lpeg", "liblua5.1-lpeg.so.2", "luaopen_lpeg");
        OpenLuaSocket();
        OpenCJson();
    }

    public void OpenLuaSocket()
    {
        lua!.OpenLibrary("socket.core", "liblua5.1-socket.so.2", "luaopen_socket_core");
        lua.OpenLibrary("mime.core", "liblua5.1-mime.so.2", "luaopen_mime_core");
    }

    public void OpenCJson()
    {
        lua!.OpenLibrary("cjson", "liblua5.1-cjson.so.0", "luaopen_cjson");
        lua.OpenLibrary("cjson.safe", "liblua5.1-cjson.so.0", "luaopen_cjson_safe");
    }

    /// <summary>Gives the scripts their turn in each frame.</summary>
    public void StartLooper()
    {
        loop = sceneObject.Add<LuaLooper>();
        lua!.Set("Looper", loop);
    }

    /// <summary>Runs the small script that tells whether scripts of this form work here.</summary>
    public bool RunLuaCheck(int bitCodeMode)
    {
        var path = checkPaths.ElementAtOrDefault(bitCodeMode) ?? "";
        KestLog.Info("LuaCheck: start check " + path);
        if (KestResourceLoad.LoadAsset<TextAsset>(path) is not { } asset)
        {
            KestLog.Error($"LuaCheck: {path} file not found");
            return false;
        }
        try
        {
            lua!.Load(asset.bytes, "LuaCheck").Run();
            var result = lua.Begin("LuaCheck").Result<string>();
            KestLog.Info($"LuaCheck: {path} result = [{result}]");
            return result == "LuaCheck=256";
        }
        catch (LuaException error)
        {
            KestLog.Info($"LuaCheck: do lua exception: {path} . ex: {error}");
            return false;
        }
    }

    private bool ChooseForm(bool tryCompiled)
    {
        KestURConfig.luaBitCodeMode = source;
        if (!tryCompiled)
        {
            KestLog.Info("LuaCheck disable BitCode: Text Mode");
            return true;
        }
        try
        {
            return CheckForms();
        }
        catch (Exception error)
        {
            KestLog.Error($"LuaCheck fail:{error.Message}\n{error.StackTrace}");
            return false;
        }
    }

    private bool CheckForms()
    {
        var candidate = IntPtr.Size == 8 ? compiled64 : compiled32;
        if (RunLuaCheck(candidate)) KestURConfig.luaBitCodeMode = candidate;
        else
        {
            KestLog.Warning($"LuaCheck bitCode run fail,try text mode. deviceModel={Device.model} ; deviceName={Device.name}");
            if (!RunLuaCheck(source))
            {
                KestLog.Error("LuaCheck fail: text mode is check fail");
                return false;
            }
        }
        KestLog.Info("LuaCheck complete: " + formNames[KestURConfig.luaBitCodeMode]);
        return true;
    }

    private static void RunMain()
    {
        var start = Stopwatch.GetTimestamp();
        KestLog.Info2("Call Main start");
        DoFile("Main");
        Call("Main");
        KestLog.Info2("Call Main cost: " + Numbers.Text((float)Stopwatch.GetElapsedTime(start).TotalSeconds));
    }
}
