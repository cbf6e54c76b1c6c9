using System.Runtime.CompilerServices;

namespace KestLua;

/// <summary>Members of an enumeration; a script's whole number is taken as the member's value.</summary>
internal sealed class EnumConverter<T> : LuaConverter<T> where T : struct, Enum
{
    // One object a member, so that the scripts always see the same value for it.
    private static readonly Dictionary<T, object> boxes = [];

    internal override void Push(nint L, T value)
    {
        if (!boxes.TryGetValue(value, out var box)) boxes[value] = box = value;
        LuaState.live.objects.Push(L, box);
    }

    internal override T Read(nint L, int index)
    {
        if (LuaState.live.objects.At(L, index) is T member) return member;
        if (Lua.Type(L, index) != Lua.Number) throw new LuaMismatch(L, index, HostClass.NameOf(typeof(T)));
        var number = (long)Lua.ToNumber(L, index);
        return Unsafe.SizeOf<T>() == sizeof(int) ? Unsafe.BitCast<int, T>((int)number) : (T)Enum.ToObject(typeof(T), number);
    }

    internal override int Fit(nint L, int index)
    {
        if (Lua.Type(L, index) == Lua.Number) return Loose;
        return LuaState.live.objects.At(L, index) is T ? Exact : No;
    }
}
