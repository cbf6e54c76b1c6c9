namespace KestLua;

/// <summary>Functions of the host, which only go to the scripts.</summary>
internal sealed class HostFunctionConverter : LuaConverter<HostFunction>
{
    internal override void Push(nint L, HostFunction? value)
    {
        if (value is null) Lua.PushNil(L);
        else value.Push(L);
    }

    internal override HostFunction Read(nint L, int index) => throw new LuaMismatch(L, index, "host function");

    internal override int Fit(nint L, int index) => No;
}
