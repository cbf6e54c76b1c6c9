namespace KestLua;

/// <summary>Routines of the host, for which scripts give functions that wait with coroutine.yield.</summary>
internal sealed class RoutineConverter : LuaConverter<IEnumerator<Wait>>
{
    private static readonly ObjectConverter<IEnumerator<Wait>> own = ObjectConverter<IEnumerator<Wait>>.own;

    internal override void Push(nint L, IEnumerator<Wait>? value) => own.Push(L, value);

    internal override IEnumerator<Wait>? Read(nint L, int index)
    {
        if (Lua.Type(L, index) != Lua.Function) return own.Read(L, index);
        using var body = new LuaFunction(L, index);
        return Steps(LuaState.live.routine.With(body).Result<LuaFunction>()!);
    }

    internal override int Fit(nint L, int index) => Lua.Type(L, index) == Lua.Function ? Good : own.Fit(L, index);

    /// <summary>Calls a function again after each wait that it gives; its first result tells whether there is one.</summary>
    private static IEnumerator<Wait> Steps(LuaFunction next)
    {
        while (next.Begin().Result<(bool, Wait?)>() is (true, var wait)) yield return wait ?? Wait.frame;
    }
}
