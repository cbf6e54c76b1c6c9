/*
 * Converts text to numbers, flags, enumeration members, lists and dates. Numbers, bools,
 * enumerations and lists check for missing text here, before Numbers, Enums or Split sees it;
 * dates leave that check to KestDateTime. The default is for absent text only, so enumeration text
 * that names no member throws an ArgumentException.
 */
using System.Diagnostics.CodeAnalysis;

namespace Game;

/// <summary>Turns the texts of tables and servers into values; a missing or empty text gives the default.</summary>
public static class KestStrReader
{
    public static int ReadInt(string? f, int defaultValue = 0) => string.IsNullOrEmpty(f) ? defaultValue : Numbers.ParseInt(f);
    public static float ReadFloat(string? f, float defaultValue = 0) => string.IsNullOrEmpty(f) ? defaultValue : Numbers.ParseFloat(f);

    /// <summary>Knows words for true and false; another text counts as a number, which is true above 0.</summary>
    public static bool ReadBool(string? f, bool defaultValue = false) =>
        string.IsNullOrEmpty(f)
            ? defaultValue
            : IsTrueWord(f) || !(f is "false" or "False" or "no" or "off" or "0") && Numbers.ParseInt(f) > 0;

    public static object ReadEnum(string? f, Type type, object defaultValue) =>
        string.IsNullOrEmpty(f) ? defaultValue : Enums.Parse(type, f);
    /// <summary>
    /// The fallback is the value 0 of the type, even if no member stands for it.
    /// </summary>
    public static object ReadEnum(string? f, Type type) => ReadEnum(f, type, Enum.ToObject(type, 0));

    public static T ReadEnum<T>(string? f, T defaultValue = default) where T : struct, Enum =>
        string.IsNullOrEmpty(f) ? defaultValue : Enums.Parse<T>(f);

    /// <summary>Combines the members that stand between the "|" of the text.</summary>
    public static object ReadEnumCombin(string? f, Type type, object defaultValue) =>
        string.IsNullOrWhiteSpace(f) ? defaultValue : ParseFlags(f.Trim(), type);

    public static object ReadEnumCombin(string? f, Type type) => ReadEnumCombin(f, type, Enum.ToObject(type, 0));

    public static T ReadEnumCombin<T>(string? f, T defaultValue = default) where T : struct, Enum =>
        (T)ReadEnumCombin(f, typeof(T), defaultValue);

    /// <summary>
    /// Pieces are neither trimmed nor dropped: "a,,b" gives three, the middle one empty. The
    /// default array is handed out itself, not a copy.
    /// </summary>
    [return: NotNullIfNotNull(nameof(defaultValue))]
    public static string[]? ReadStrList(string? f, char split = ',', string[]? defaultValue = null) =>
        string.IsNullOrEmpty(f) ? defaultValue : f.Split(split);

    public static DateTime ReadDateTime(string? str, DateTime defaultValue) => KestDateTime.StringToDateTime(str, defaultValue);
    public static DateTime ReadDateTime(string? str) => KestDateTime.StringToDateTime(str);

    /// <summary>
    /// The spelling must match exactly; in ReadBool "TRUE" is no known word and goes on to the
    /// number parser.
    /// </summary>
    internal static bool IsTrueWord(string text) => text is "true" or "True" or "yes" or "on" or "1";

    internal static object ParseFlags(string text, Type type)
    {
        var combined = 0L;
        // Each piece is checked on its own, so "A||B" throws for the empty middle.
        foreach (var piece in text.Split('|')) combined |= Convert.ToInt64(Enums.Parse(type, piece), Numbers.culture);
        // Turns the sum of bits back into the type without a check, since a combination such as 1
        // | 4 = 5 needs no member of its own.
        return Enum.ToObject(type, combined);
    }
}
