using System.Collections.Concurrent;

namespace KestLua;

/// <content>Calls from the game into the scripts.</content>
public sealed unsafe partial class LuaState
{
    // Scripts and host that call each other without end would use up the host's stack, which ends the process.
    private const int deepest = 150;

    private readonly ConcurrentQueue<int> dropped = [];
    private int depth;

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
