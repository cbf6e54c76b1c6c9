namespace KestLua;

/// <summary>Remembers which script functions the host holds as callbacks, so that one given again to be removed is recognised.</summary>
internal sealed class ScriptCallbacks
{
    private const int firstSweep = 64;

    private readonly Dictionary<nint, WeakReference<LuaFunction>> functions = [];
    private int nextSweep = firstSweep;

    internal LuaFunction Find(nint L, int index)
    {
        // A function that is held stays where it is, so its address names it.
        var address = Lua.ToPointer(L, index);
        if (functions.TryGetValue(address, out var known) && known.TryGetTarget(out var function)) return function;
        if (functions.Count >= nextSweep) Sweep();
        function = new LuaFunction(L, index);
        functions[address] = new WeakReference<LuaFunction>(function);
        return function;
    }

    private void Sweep()
    {
        foreach (var (address, held) in functions)
            if (!held.TryGetTarget(out _)) functions.Remove(address);
        nextSweep = Math.Max(firstSweep, functions.Count * 2);
    }
}
