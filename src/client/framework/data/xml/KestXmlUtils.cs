using System.Diagnostics.CodeAnalysis;
using System.Xml;

namespace Game;

/// <summary>
/// Reads one attribute of an XML element; a missing element or attribute gives the default, a text that doesn't fit is an error.
/// </summary>
public static class KestXmlUtils
{
    [return: NotNullIfNotNull(nameof(defaultValue))]
    public static string? ReadAttrStr(XmlElement? e, string name, string? defaultValue) => Attr(e, name) ?? defaultValue;

    public static int ReadAttrInt(XmlElement? e, string name, int defaultValue) => FieldValue.Read(e, name, defaultValue, Numbers.ParseInt);

    public static float ReadAttrFloat(XmlElement? e, string name, float defaultValue) =>
        FieldValue.Read(e, name, defaultValue, Numbers.ParseFloat);

    /// <summary>Knows words for true and false; another text counts as a number, which is true above 0.</summary>
    public static bool ReadAttrBool(XmlElement? e, string name, bool defaultValue) =>
        FieldValue.Read(e, name, defaultValue, text => text != ""
            ? KestStrReader.ReadBool(text)
            : throw new FormatException("it is empty"));

    [return: NotNullIfNotNull(nameof(defaultValue))]
    public static string[]? ReadAttrStrList(XmlElement? e, string name, char split, string[]? defaultValue) =>
        KestStrReader.ReadStrList(Attr(e, name), split, defaultValue);

    /// <summary>A colour as RRGGBBAA without "#"; another text gives transparent black.</summary>
    public static Color ReadAttrColor(XmlElement? e, string name, Color defaultValue) =>
        Attr(e, name) is { } text ? KestColor.HexStrToColor(text) : defaultValue;

    public static DateTime ReadAttrDateTime(XmlElement? e, string name, DateTime defaultValue) =>
        KestStrReader.ReadDateTime(Attr(e, name), defaultValue);
    public static DateTime ReadAttrDateTime(XmlElement? e, string name) => ReadAttrDateTime(e, name, KestDateTime.NO_INIT_DATETIME);

    public static T ReadAttrEnum<T>(XmlElement? e, string name, T defaultValue) where T : struct, Enum =>
        FieldValue.Read(e, name, defaultValue, Enums.Parse<T>);

    /// <summary>Combines the members that stand between the "|" of the text; blanks alone give the default.</summary>
    public static T ReadAttrEnumCombin<T>(XmlElement? e, string name, T defaultValue) where T : struct, Enum =>
        FieldValue.Read(e, name, defaultValue, text => KestStrReader.ReadEnumCombin(text, defaultValue));

    private static string? Attr(XmlElement? e, string name) => e?.GetAttributeNode(name)?.Value;
}
