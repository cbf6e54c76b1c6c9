/*
 * Spreads a tuple over two neighbouring stack slots, Item1 below Item2, each handled by its own
 * type's converter.
 */
namespace KestLua;

/// <summary>Two results of a script function.</summary>
internal sealed class PairConverter<T1, T2> : LuaConverter<(T1?, T2?)>
{
    internal override int count => 2;

    internal override void Push(nint L, (T1?, T2?) value)
    {
        LuaConverter<T1>.it.Push(L, value.Item1!);
        LuaConverter<T2>.it.Push(L, value.Item2!);
    }

    internal override (T1?, T2?) Read(nint L, int index) =>
        (LuaConverter<T1>.it.ReadOrDefault(L, index), LuaConverter<T2>.it.ReadOrDefault(L, index + 1));

    /// <summary>
    /// The inherited version would give up on a nil first value; here nil, 5 still yields 5 as
    /// Item2.
    /// </summary>
    internal override (T1?, T2?) ReadOrDefault(nint L, int index) => Read(L, index);

    internal override int Fit(nint L, int index) => No;
}
