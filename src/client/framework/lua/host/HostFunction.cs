using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;

namespace KestLua;

/// <summary>A function of the host that scripts can call.</summary>
internal sealed unsafe class HostFunction
{
    /// <summary>What a call gives, followed by a text, when it failed; the scripts' side raises the error.</summary>
    internal const nint Failed = 1;

    private static readonly List<HostFunction> all = [];

    private readonly string name;
    private readonly int firstArgument;
    private readonly Func<nint, int> body;
    private readonly int id;

    /// <param name="body">Reads its arguments from the stack, pushes its results and tells their number.</param>
    /// <param name="firstArgument">The place of the first argument on the stack; 2 where the object itself comes before.</param>
    internal HostFunction(string name, int firstArgument, Func<nint, int> body)
    {
        this.name = name;
        this.firstArgument = firstArgument;
        this.body = body;
        id = all.Count;
        all.Add(this);
    }

    internal void Push(nint L)
    {
        Lua.PushNumber(L, id);
        Lua.PushClosure(L, (nint)(delegate* unmanaged[Cdecl]<nint, int>)&Enter, 1);
    }

    // No exception may leave this method, since the frames above it aren't the host's.
    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    private static int Enter(nint L)
    {
        var state = LuaState.live;
        var outer = state.running;
        state.running = L;
        var function = all[(int)Lua.ToNumber(L, Lua.FirstUpvalue)];
        try
        {
            return function.body(L);
        }
        catch (Exception error)
        {
            return function.Fail(state, L, error);
        }
        finally
        {
            state.running = outer;
        }
    }

    private int Fail(LuaState state, nint L, Exception error)
    {
        state.lastError = error;
        Lua.SetTop(L, 0);
        Lua.PushMark(L, Failed);
        LuaText.Push(L, error switch
        {
            LuaMismatch mismatch when mismatch.index < firstArgument => $"'{name}' must be called with ':' on its object ({error.Message})",
            LuaMismatch mismatch => $"bad argument #{mismatch.index - firstArgument + 1} to '{name}' ({error.Message})",
            LuaException or ScriptMistake => error.Message,
            _ => $"{error.GetType().Name}: {error.Message}",
        });
        return 2;
    }
}
