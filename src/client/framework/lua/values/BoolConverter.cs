namespace KestLua;

/// <summary>Flags; as in scripts, all but nil and false counts as true.</summary>
internal sealed class BoolConverter : LuaConverter<bool>
{
    internal override void Push(nint L, bool value) => Lua.PushBoolean(L, value ? 1 : 0);

    internal override bool Read(nint L, int index) => Lua.ToBoolean(L, index) != 0;

    internal override int Fit(nint L, int index) => Lua.Type(L, index) == Lua.Boolean ? Exact : No;
}
