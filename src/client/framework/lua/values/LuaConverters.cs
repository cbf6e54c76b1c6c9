/*
 * Maps a host type to a new converter by testing exact types first, then kinds such as enums and
 * arrays, then generic definitions, with ObjectConverter for the rest. LuaConverter<T>.it calls
 * Make in its initializer and keeps the result, so one converter serves each T.
 */
namespace KestLua;

/// <summary>Chooses the converter of each host type.</summary>
internal static class LuaConverters
{
    private static readonly HashSet<Type> lightTypes = [typeof(Vector2), typeof(Vector3), typeof(Color)];

    /// <summary>
    /// Only these definitions themselves match; a class that merely implements IList&lt;&gt; is
    /// passed as an object.
    /// </summary>
    private static readonly HashSet<Type> listTypes = [typeof(List<>), typeof(IList<>), typeof(IReadOnlyList<>), typeof(IEnumerable<>)];

    private static readonly HashSet<Type> dictionaryTypes = [typeof(Dictionary<,>), typeof(IDictionary<,>), typeof(IReadOnlyDictionary<,>)];

    /// <summary>Whether scripts hold values of this type as tables of their own.</summary>
    internal static bool IsLight(Type type) => lightTypes.Contains(type);

    /// <summary>
    /// The order matters where a type passes several tests: byte[] must come before the arrays, and
    /// IEnumerator&lt;Wait&gt; before the generic types. The result has to derive from LuaConverter
    /// of this very type, or the cast in LuaConverter&lt;T&gt;.it fails.
    /// </summary>
    internal static LuaConverter Make(Type type)
    {
        if (type == typeof(object)) return new AnyConverter();
        if (type == typeof(bool)) return new BoolConverter();
        if (type == typeof(string)) return new TextConverter();
        if (type == typeof(char)) return new CharConverter();
        if (type == typeof(byte[])) return new BytesConverter();
        if (type == typeof(Type)) return new TypeConverter();
        if (type == typeof(LuaTable)) return new HandleConverter<LuaTable>(Lua.Table, "table", (L, index) => new(L, index));
        if (type == typeof(LuaFunction)) return new HandleConverter<LuaFunction>(Lua.Function, "function", (L, index) => new(L, index));
        if (type == typeof(HostFunction)) return new HostFunctionConverter();
        if (type == typeof(IEnumerator<Wait>)) return new RoutineConverter();
        if (type.IsEnum) return Make(typeof(EnumConverter<>), type);
        if (IsLight(type)) return Make(typeof(LightConverter<>), type);
        if (type.IsPrimitive || type == typeof(decimal)) return Make(typeof(NumberConverter<>), type);
        // Only one-dimensional arrays starting at zero; an int[,] falls through to
        // ObjectConverter.
        if (type.IsSZArray) return Make(typeof(ListConverter<,>), type, type.GetElementType()!);
        // Must precede the generic test, since Action<int> is generic too and would otherwise end
        // up as a plain object.
        if (type.IsSubclassOf(typeof(MulticastDelegate))) return Make(typeof(DelegateConverter<>), type);
        if (type.IsGenericType) return MakeGeneric(type, type.GetGenericTypeDefinition(), type.GetGenericArguments());
        return Make(typeof(ObjectConverter<>), type);
    }

    private static LuaConverter MakeGeneric(Type type, Type definition, Type[] arguments)
    {
        if (listTypes.Contains(definition)) return Make(typeof(ListConverter<,>), type, arguments[0]);
        // The converter needs the whole type as well as its parts: Dictionary<string, int> gives
        // DictionaryConverter<Dictionary<string, int>, string, int>.
        if (dictionaryTypes.Contains(definition)) return Make(typeof(DictionaryConverter<,,>), [type, .. arguments]);
        // Takes the inner type alone: int? gives NullableConverter<int>, which is a
        // LuaConverter<int?>.
        if (definition == typeof(Nullable<>)) return Make(typeof(NullableConverter<>), arguments);
        if (definition == typeof(ValueTuple<,>)) return Make(typeof(PairConverter<,>), arguments);
        return Make(typeof(ObjectConverter<>), type);
    }

    /// <summary>
    /// Each converter made here needs a public constructor without parameters.
    /// </summary>
    private static LuaConverter Make(Type converter, params Type[] types) =>
        (LuaConverter)Activator.CreateInstance(converter.MakeGenericType(types))!;
}
