using System.Runtime.CompilerServices;

namespace KestLua;

/// <summary>Members of an enumeration; a script's whole number is taken as the member's value.</summary>
internal sealed class EnumConverter<T> : LuaConverter<T> where T : struct, Enum
{
    // One object a member, so that the scripts always see the same value for it. A dictionary by the members themselves would have to be
    // compiled anew for each enumeration.
    private static readonly Dictionary<long, object> boxes = [];

    internal override void Push(nint L, T value)
    {
        var number = NumberOf(value);
        if (!boxes.TryGetValue(number, out var box)) boxes[number] = box = value;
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

    private static long NumberOf(T value) => Unsafe.SizeOf<T>() switch
    {
        sizeof(byte) => Unsafe.BitCast<T, byte>(value),
        sizeof(short) => Unsafe.BitCast<T, short>(value),
        sizeof(int) => Unsafe.BitCast<T, int>(value),
        _ => Unsafe.BitCast<T, long>(value),
    };
}
