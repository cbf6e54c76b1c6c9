namespace KestLua;

/// <summary>A call of a script function that is being put together: arguments first, then run it or take its result.</summary>
/// <remarks>Where there is no function to call, nothing happens and results are the defaults of their types.</remarks>
public readonly struct LuaCall
{
    private const int slots = 64;

    private readonly LuaState? state;
    private readonly nint L;
    private readonly int floor;

    /// <summary>Begins with a function that lies on top of the stack.</summary>
    internal LuaCall(LuaState state, nint L)
    {
        this.state = state;
        this.L = L;
        if (Lua.CheckStack(L, slots) == 0) throw new InsufficientExecutionStackException("too many calls of scripts are under way");
        floor = Lua.Top(L);
        state.PushExplain(L);
        Lua.Insert(L, floor);
    }

    public LuaCall With<T>(T value)
    {
        if (state is not null) LuaConverter<T>.it.Push(L, value);
        return this;
    }

    public LuaCall With<T1, T2>(T1 a, T2 b) => With(a).With(b);
    public LuaCall With<T1, T2, T3>(T1 a, T2 b, T3 c) => With(a).With(b).With(c);
    public LuaCall With<T1, T2, T3, T4>(T1 a, T2 b, T3 c, T4 d) => With(a).With(b).With(c).With(d);

    public LuaCall WithAll(ReadOnlySpan<object?> values)
    {
        foreach (var value in values) With(value);
        return this;
    }

    public void Run()
    {
        if (state is null) return;
        Perform(state, 0);
        Lua.SetTop(L, floor - 1);
    }

    /// <summary>For callers that an error in the script must not stop halfway.</summary>
    internal void RunOrLog()
    {
        try
        {
            Run();
        }
        catch (LuaException error)
        {
            EngineLog.Exception(error);
        }
    }

    /// <summary>The first result, or the first two as a pair; nothing gives the type's default.</summary>
    public T? Result<T>()
    {
        if (state is null) return default;
        var wanted = LuaConverter<T>.it;
        Perform(state, wanted.count);
        try
        {
            return wanted.ReadOrDefault(L, floor + 1);
        }
        catch (LuaMismatch mismatch)
        {
            throw new LuaException($"the script's result: {mismatch.Message}");
        }
        finally
        {
            Lua.SetTop(L, floor - 1);
        }
    }

    private void Perform(LuaState state, int results)
    {
        var status = state.Perform(L, Lua.Top(L) - floor - 1, results, floor);
        if (status == 0) return;
        var message = LuaText.Read(L, -1) ?? "unknown error";
        Lua.SetTop(L, floor - 1);
        throw new LuaException(message, state.CauseOf(message));
    }
}
