using System.Diagnostics.CodeAnalysis;

namespace Game;

/// <summary>Reads the fields of JSON objects as values; a name may be a path such as "a.b". An absent field gives the default.</summary>
public static class KestJSONObjectReader
{
    /// <summary>The field's value; null when there is no such field.</summary>
    public static Json? Get(Json? e, string name)
    {
        while (e is not null && name.IndexOf('.') is >= 0 and var dot) (e, name) = (e[name[..dot]], name[(dot + 1)..]);
        return e?[name];
    }

    public static bool Has(Json? e, string name) => Get(e, name) is not null;
    public static Json? ReadObj(Json? e, string name) => Get(e, name);

    /// <summary>A number with its decimals cut off.</summary>
    public static int ReadInt(Json? e, string name, int defaultValue = 0) =>
        Get(e, name) is { } value ? (int)value.truncated : defaultValue;

    public static bool ReadBool(Json? e, string name, bool defaultValue = false) => Get(e, name)?.flag ?? defaultValue;
    public static float ReadFloat(Json? e, string name, float defaultValue = 0) => Get(e, name)?.number ?? defaultValue;

    [return: NotNullIfNotNull(nameof(defaultValue))]
    public static string? ReadStr(Json? e, string name, string? defaultValue = "") =>
        Get(e, name) is { } value ? value.text ?? "" : defaultValue;

    [return: NotNullIfNotNull(nameof(defaultValue))]
    public static string[]? ReadStrList(Json? e, string name, char split = ',', string[]? defaultValue = null) =>
        KestStrReader.ReadStrList(Get(e, name)?.text, split, defaultValue);

    public static object ReadEnum(Json? e, string name, Type type, object defaultValue) =>
        Get(e, name) is { } value ? Enums.Parse(type, value.text ?? "") : defaultValue;

    public static object ReadEnum(Json? e, string name, Type type) => ReadEnum(e, name, type, Enum.ToObject(type, 0));

    public static T ReadEnum<T>(Json? e, string name, T defaultValue = default) where T : struct, Enum =>
        Get(e, name) is { } value ? Enums.Parse<T>(value.text ?? "") : defaultValue;

    /// <summary>Combines the members that stand between the "|" of the text.</summary>
    public static object ReadEnumCombin(Json? e, string name, Type type, object defaultValue) =>
        KestStrReader.ReadEnumCombin(Get(e, name)?.text, type, defaultValue);

    public static object ReadEnumCombin(Json? e, string name, Type type) => ReadEnumCombin(e, name, type, Enum.ToObject(type, 0));

    public static T ReadEnumCombin<T>(Json? e, string name, T defaultValue = default) where T : struct, Enum =>
        KestStrReader.ReadEnumCombin(Get(e, name)?.text, defaultValue);

    /// <summary>A date that is written as one.</summary>
    public static DateTime ReadDateTime(Json? e, string name, DateTime defaultValue) =>
        Get(e, name) is { } value ? KestDateTime.StringToDateTime(value.text, defaultValue) : defaultValue;

    public static DateTime ReadDateTime(Json? e, string name) => ReadDateTime(e, name, KestDateTime.NO_INIT_DATETIME);

    /// <summary>A date that is written as the milliseconds since 1970, in local time.</summary>
    public static DateTime ReadDateTimeTS(Json? e, string name, DateTime defaultValue) =>
        Get(e, name) is { } value ? KestDateTime.TimestampToDateTime(value.text) : defaultValue;

    public static DateTime ReadDateTimeTS(Json? e, string name) => ReadDateTimeTS(e, name, KestDateTime.NO_INIT_DATETIME);

    public static Color ReadColor(Json? e, string name, Color defaultValue) =>
        Get(e, name) is { } value ? KestColor.HexStrToColor(value.text ?? "") : defaultValue;
}
