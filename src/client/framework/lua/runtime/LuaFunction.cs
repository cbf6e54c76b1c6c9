namespace KestLua;

/// <summary>A hold on a function of the scripts.</summary>
public sealed class LuaFunction : LuaHandle
{
    private List<Delegate>? callbacks;

    internal LuaFunction(nint L, int index) : base(L, index) { }

    /// <summary>Begins a call; the arguments come next.</summary>
    public LuaCall Begin() => isAlive ? state.Begin(this) : default;

    public LuaCall With<T>(T value) => Begin().With(value);
    public LuaCall With<T1, T2>(T1 a, T2 b) => Begin().With(a, b);
    public LuaCall With<T1, T2, T3>(T1 a, T2 b, T3 c) => Begin().With(a, b, c);
    public LuaCall With<T1, T2, T3, T4>(T1 a, T2 b, T3 c, T4 d) => Begin().With(a, b, c, d);

    /// <summary>The function as a callback of the host, made once for each kind.</summary>
    internal T As<T>(Func<LuaFunction, T> make) where T : Delegate
    {
        foreach (var known in callbacks ??= [])
            if (known is T suited) return suited;
        var made = make(this);
        callbacks.Add(made);
        return made;
    }
}
