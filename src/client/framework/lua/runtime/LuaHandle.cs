namespace KestLua;

/// <summary>A hold on a value inside the scripts. Once released, or when the scripts have ended, it does and gives nothing.</summary>
public abstract class LuaHandle : IDisposable
{
    private protected readonly LuaState state = LuaState.live;
    private int reference;

    /// <summary>Holds the value at a place of the stack.</summary>
    private protected LuaHandle(nint L, int index) => reference = state.Refer(L, index);

    // Finalizers run on a thread of their own, which must not touch the scripts.
    ~LuaHandle() => state?.ForgetLater(reference);

    public bool isAlive => reference != 0 && state.isOpen;

    /// <summary>Lets go of the value now instead of when the host's memory is next tidied.</summary>
    public void Dispose()
    {
        if (isAlive) state.Forget(reference);
        reference = 0;
        GC.SuppressFinalize(this);
    }

    internal void Push(nint L)
    {
        if (isAlive) Lua.RawGetItem(L, Lua.Registry, reference);
        else Lua.PushNil(L);
    }
}
