namespace KestLua;

/// <summary>Compares and converts members of enumerations that come as plain objects, as from scripts.</summary>
public static class KestHostLuaEnum
{
    /// <summary>A value that is neither a member nor a whole number of 32 bits is logged and equals nothing.</summary>
    public static new bool Equals(object? a1, object? a2) => AreEqual(a1, a2, "KestHostLuaEnum.Equals") == true;

    public static bool NotEquals(object? a1, object? a2) => AreEqual(a1, a2, "KestHostLuaEnum.NotEquals") == false;

    public static int ToInt(object? a1) => a1 switch
    {
        int number => number,
        Enum member when Enum.GetUnderlyingType(member.GetType()) == typeof(int) => Convert.ToInt32(member, Numbers.culture),
        _ => throw new InvalidCastException($"{a1?.GetType().Name ?? "nothing"} is no enumeration value"),
    };

    public static int FromString(string? value, Type type, int defaultValue) =>
        string.IsNullOrEmpty(value) ? defaultValue : ToInt(KestStrReader.ReadEnum(value, type));

    public static object FromStringEnum(string? value, Type type, object defaultValue) => KestStrReader.ReadEnum(value, type, defaultValue);

    public static T FromStringEnumT<T>(string? value, Type type) where T : struct, Enum => KestStrReader.ReadEnum<T>(value);

    /// <summary>The name of the member with this value; null when there is none.</summary>
    public static string? ToString(int value, Type type) => Enum.GetName(type, value);

    internal static bool? AreEqual(object? a1, object? a2, string operation)
    {
        try
        {
            return ToInt(a1) == ToInt(a2);
        }
        catch (InvalidCastException error)
        {
            KestLog.Error($"{operation}({a1}:{a2}){error.Message}");
            return null;
        }
    }
}
