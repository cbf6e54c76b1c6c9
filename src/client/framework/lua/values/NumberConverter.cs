using System.Numerics;

namespace KestLua;

/// <summary>Numbers; whole ones lose their decimals on the way to the host.</summary>
internal sealed class NumberConverter<T> : LuaConverter<T> where T : struct, INumber<T>
{
    private static readonly bool isWhole = T.CreateTruncating(0.5) == T.Zero;

    internal override void Push(nint L, T value) => Lua.PushNumber(L, double.CreateTruncating(value));

    internal override T Read(nint L, int index)
    {
        var number = Lua.ToNumber(L, index);
        // Zero is also what a value gives that is no number.
        if (number == 0 && Lua.Type(L, index) != Lua.Number) throw new LuaMismatch(L, index, "number");
        return typeof(T) == typeof(int) ? (T)(object)Numbers.Truncate(number) : T.CreateSaturating(number);
    }

    internal override int Fit(nint L, int index)
    {
        if (Lua.Type(L, index) != Lua.Number) return No;
        if (!isWhole) return Good;
        if (!double.IsInteger(Lua.ToNumber(L, index))) return Cut;
        return typeof(T) == typeof(int) ? Exact : Good + 1;
    }
}
