using System.Reflection;

namespace KestLua;

/// <summary>Carries the values of one host type to the scripts and back.</summary>
internal abstract class LuaConverter
{
    // How well a value of the scripts suits a type, by which overloads are told apart.
    protected const int No = 0, Loose = 1, Near = 3, Good = 5, Exact = 8;

    // A value that would lose its decimals outweighs all that speaks for a form.
    protected const int Cut = -1000;

    private static readonly Dictionary<Type, LuaConverter> known = [];

    /// <summary>The number of script values that make up one value of the host; two for pairs.</summary>
    internal virtual int count => 1;

    internal abstract int Fit(nint L, int index);

    internal abstract void PushBoxed(nint L, object value);

    internal abstract object? ReadBoxed(nint L, int index);

    internal static LuaConverter Of(Type type)
    {
        if (known.TryGetValue(type, out var found)) return found;
        const BindingFlags own = BindingFlags.Static | BindingFlags.NonPublic;
        var field = typeof(LuaConverter<>).MakeGenericType(type).GetField(nameof(LuaConverter<>.it), own)!;
        return known[type] = (LuaConverter)field.GetValue(null)!;
    }
}

/// <inheritdoc/>
internal abstract class LuaConverter<T> : LuaConverter
{
    internal static readonly LuaConverter<T> it = (LuaConverter<T>)LuaConverters.Make(typeof(T));

    internal abstract void Push(nint L, T value);

    /// <summary>Reads a value of the scripts; one of another kind is an error.</summary>
    internal abstract T? Read(nint L, int index);

    /// <summary>Reads a result, where nothing is as good as the type's default.</summary>
    internal virtual T? ReadOrDefault(nint L, int index) => Lua.Type(L, index) <= Lua.Nil ? default : Read(L, index);

    internal sealed override void PushBoxed(nint L, object value) => Push(L, (T)value);

    internal sealed override object? ReadBoxed(nint L, int index) => Read(L, index);
}
