using System.Collections.Concurrent;
using System.Runtime.InteropServices;
using System.Text;

namespace KestLua;

/// <summary>The machine in which the scripts run; there is one at a time.</summary>
public sealed unsafe class LuaState : IDisposable
{
    private const int collectAll = 2;

    // Scripts and host that call each other without end would use up the host's stack, which ends the process.
    private const int deepest = 150;

    private static LuaState? open;

    private readonly int thread = Environment.CurrentManagedThreadId;
    private readonly nint main;
    private readonly LuaFunction? explain;
    private readonly LuaFunction call;
    private readonly LuaFunction find;
    private readonly LuaFunction run;
    private readonly LuaFunction openClasses;
    private readonly LuaFunction traceback;

    internal readonly HostObjects objects;
    internal readonly ScriptCallbacks callbacks = new();
    internal readonly LuaFunction get;
    internal readonly LuaFunction getFunction;
    internal readonly LuaFunction set;
    internal readonly LuaFunction callMethod;
    internal readonly LuaFunction bind;
    internal readonly LuaFunction routine;

    /// <summary>The innermost thread of scripts at work: all that the host asks of the scripts happens on it.</summary>
    internal nint running;

    /// <summary>What last went wrong in a host function that scripts called.</summary>
    internal Exception? lastError;

    /// <summary>References that the host no longer uses; the scripts let go of them before they give out the next.</summary>
    private readonly ConcurrentQueue<int> dropped = [];

    /// <summary>How many calls into the scripts are under way, each inside the one before.</summary>
    private int depth;

    static LuaState() => Engine.OnReset(() => open?.Dispose());

    public LuaState()
    {
        if (open is not null) throw new InvalidOperationException("the scripts are running already");
        Lua.Open();
        main = running = Lua.NewState();
        open = this;
        Lua.OpenLibs(main);
        using var bridge = Load(LuaResources.Bytes("bridge.lua"), "=host")
            .With(HostBridge.failed, HostBridge.member, HostBridge.type, HostBridge.equals)
            .With(HostBridge.text, HostBridge.collected, HostBridge.readFile)
            .Result<LuaTable>()!;
        LuaFunction Part(string name) => bridge.RawGet<LuaFunction>(name)!;
        objects = new HostObjects(bridge.RawGet<LuaTable>("shown")!, Part("metatable"), Part("classTable"));
        explain = Part("explain");
        get = Part("get");
        getFunction = Part("getFunction");
        set = Part("set");
        callMethod = Part("callMethod");
        call = Part("call");
        find = Part("find");
        run = Part("run");
        bind = Part("bind");
        routine = Part("routine");
        openClasses = Part("openClasses");
        traceback = Part("traceback");
    }

    /// <summary>Where the scripts are at this moment; nothing for other threads, which must not touch them.</summary>
    public string trace => Environment.CurrentManagedThreadId == thread ? traceback.Begin().Result<string>()! : "";

    internal static LuaState live => open ?? throw new InvalidOperationException("the scripts aren't running");

    internal bool isOpen => ReferenceEquals(open, this);

    /// <summary>Lets scripts name the host's classes.</summary>
    public void OpenClasses() => openClasses.Begin().Run();

    /// <summary>Runs what scripts expect to find ready.</summary>
    public void Start() => Load(LuaResources.Bytes("prelude.lua"), "=prelude").Run();

    /// <summary>Begins a call of a global function or of one in a table, as "Quest.OnWin"; a missing one does nothing.</summary>
    public LuaCall Begin(string path) => isOpen ? call.With(path) : default;

    /// <summary>The value of a global name or of a path through tables; the type's default when there is none.</summary>
    public T? Get<T>(string path) => find.With(path).Result<T>();

    public LuaFunction? GetFunction(string path) => isOpen ? Get<object>(path) as LuaFunction : null;

    /// <summary>A global table or one at a path through tables; a missing one is logged.</summary>
    public LuaTable? GetTable(string path)
    {
        var table = isOpen ? Get<object>(path) as LuaTable : null;
        if (table is null) KestLog.Warning($"there is no script table '{path}'");
        return table;
    }

    public void Set<T>(string name, T value)
    {
        using var globals = Get<LuaTable>("_G")!;
        globals.Set(name, value);
    }

    /// <summary>Begins a call of a piece of code, text or compiled; the name stands in its error messages.</summary>
    public LuaCall Load(ReadOnlySpan<byte> code, string name)
    {
        fixed (byte* start = code, title = Encoding.UTF8.GetBytes(name + '\0'))
            if (Lua.Load(running, start, (nuint)code.Length, title) == 0) return new LuaCall(this, running);
        var message = LuaText.Read(running, -1);
        Lua.Pop(running, 1);
        throw new LuaException(message ?? "unreadable script");
    }

    /// <summary>Runs a script file that the file look-up finds.</summary>
    public void RunFile(string name) => run.With(name).Run();

    /// <summary>Opens a module of the system's; its opener is native, as is all that can fail below it.</summary>
    public void OpenLibrary(string module, string library, string opener)
    {
        Lua.PushClosure(running, NativeLibrary.GetExport(NativeLibrary.Load(library), opener), 0);
        SetModule(module, new LuaCall(this, running).With(module));
    }

    /// <summary>Makes the result of a call what scripts get when they require the module.</summary>
    public void SetModule(string module, LuaCall call)
    {
        using var loaded = Get<LuaTable>("package.loaded")!;
        using var result = call.Result<LuaTable>()!;
        loaded.Set(module, result);
    }

    public LuaTable NewTable()
    {
        Lua.NewTable(running, 0, 0);
        var table = new LuaTable(running, -1);
        Lua.Pop(running, 1);
        return table;
    }

    /// <summary>Collects all that the scripts no longer use.</summary>
    public void CollectGarbage() => Lua.Collect(running, collectAll, 0);

    public void Dispose()
    {
        if (!isOpen) return;
        if (depth > 0) throw new InvalidOperationException("scripts can't end themselves");
        Lua.Close(main);
        open = null;
    }

    /// <summary>Clears what calls left behind whose arguments could not be put together; for moments when none is under way.</summary>
    internal void DropUnfinishedCalls()
    {
        if (depth == 0) Lua.SetTop(main, 0);
    }

    internal LuaCall Begin(LuaFunction function)
    {
        function.Push(running);
        return new LuaCall(this, running);
    }

    internal void PushExplain(nint L)
    {
        if (explain is null) Lua.PushNil(L);
        else explain.Push(L);
    }

    internal int Perform(nint L, int arguments, int results, int handler)
    {
        if (depth >= deepest) return TooDeep(L);
        depth++;
        var status = Lua.ProtectedCall(L, arguments, results, explain is null ? 0 : handler);
        depth--;
        return status;
    }

    internal int Refer(nint L, int index)
    {
        while (dropped.TryDequeue(out var lost)) Lua.Forget(L, Lua.Registry, lost);
        Lua.PushCopy(L, index);
        return Lua.Refer(L, Lua.Registry);
    }

    internal void Forget(int reference) => Lua.Forget(running, Lua.Registry, reference);

    internal void ForgetLater(int reference)
    {
        if (reference != 0) dropped.Enqueue(reference);
    }

    /// <summary>The host's error from which a script error with this message came, if it did.</summary>
    internal Exception? CauseOf(string message)
    {
        var cause = lastError is { } error && message.Contains(error.Message) ? error : null;
        lastError = null;
        return cause;
    }

    private static int TooDeep(nint L)
    {
        LuaText.Push(L, "scripts and host call each other without end");
        return 1;
    }
}
