/*
 * Brings up the script state and settles which form of script, source or compiled, this device
 * will load. Init drives it all: Start makes the state, opens the native modules, binds the host's
 * types, has ChooseForm try a small check script, and only then starts the state, adds the looper
 * and runs "Main". The chosen form is left in KestURConfig.luaBitCodeMode. The steps share the lua
 * field, so the public helpers need it to be set before they are called.
 */
using System.Diagnostics;

namespace KestLua;

/// <content>How the scripts are started.</content>
public sealed partial class KestLuaClient
{
    // The forms in which scripts come: source, or compiled for the size of a pointer.
    private const int source = 0, compiled32 = 1, compiled64 = 2;

    /// <summary>
    /// Indexed by the form constants, as is checkPaths, so the order of both arrays must follow
    /// them.
    /// </summary>
    private static readonly string[] formNames = ["Text Mode", "BitCode32", "BitCode64"];
    private static readonly string[] checkPaths = ["Data/LuaCheck/LuaCheck", "Data/LuaCheck/LuaCheck.32", "Data/LuaCheck/LuaCheck.64"];

    /// <summary>Starts the scripts and runs "Main"; an error in it goes to the caller. After a failure a new start can be tried.</summary>
    public bool Init(bool enableBitCode)
    {
        try
        {
            // The flag is set only once Start has returned, so isInit is still false while "Main"
            // runs for the first time.
            init = Start(enableBitCode);
            return init;
        }
        finally
        {
            // Close also clears the list of files that have run, without which a new start would
            // skip "Main".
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
        // The check runs scripts in the new state, so this has to come after the state is made.
        if (!ChooseForm(enableBitCode && KestURConfig.luaEnableBitCode)) return false;
        lua.Start();
        // Comes before "Main" so that the global "Looper" is already there for it.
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
        // A mode outside 0 to 2 gives an empty path instead of an exception.
        var path = checkPaths.ElementAtOrDefault(bitCodeMode) ?? "";
        KestLog.Info("LuaCheck: start check " + path);
        if (KestResourceLoad.LoadAsset<TextAsset>(path) is not { } asset)
        {
            KestLog.Error($"LuaCheck: {path} file not found");
            return false;
        }
        try
        {
            // Running the chunk has to define the global function "LuaCheck", which the next line
            // calls.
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
        // Set first, so that source remains the form when the compiled check fails or throws.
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
        // With 8-byte pointers the candidate is 2, which selects "LuaCheck.64" and "BitCode64".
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
        // Runs the file first, since that is what defines the function called next.
        DoFile("Main");
        Call("Main");
        KestLog.Info2("Call Main cost: " + Numbers.Text((float)Stopwatch.GetElapsedTime(start).TotalSeconds));
    }
}
