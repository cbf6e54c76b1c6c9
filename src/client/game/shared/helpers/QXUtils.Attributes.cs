/*
 * Passes the reading of attributes on to KestXmlUtils unchanged, so that scripts find it under
 * QXUtils; a change in how values are parsed belongs there, and names and parameter orders here
 * must stay as scripts call them.
 */
using System.Diagnostics.CodeAnalysis;
using System.Xml;

namespace Game;

/// <content>The attributes of XML elements as scripts read them; see <see cref="KestXmlUtils"/>.</content>
public static partial class QXUtils
{
    /// <summary>
    /// The attribute tells the compiler that a default that isn't null gives a result that isn't
    /// null, so such callers need no null check.
    /// </summary>
    [return: NotNullIfNotNull(nameof(defaultValue))]
    public static string? ReadAttrStr(XmlElement? e, string name, string? defaultValue) => KestXmlUtils.ReadAttrStr(e, name, defaultValue);

    public static int ReadAttrInt(XmlElement? e, string name, int defaultValue) => KestXmlUtils.ReadAttrInt(e, name, defaultValue);
    public static float ReadAttrFloat(XmlElement? e, string name, float defaultValue) => KestXmlUtils.ReadAttrFloat(e, name, defaultValue);
    public static bool ReadAttrBool(XmlElement? e, string name, bool defaultValue) => KestXmlUtils.ReadAttrBool(e, name, defaultValue);

    public static T ReadAttrEnum<T>(XmlElement? e, string name, T defaultValue) where T : struct, Enum =>
        KestXmlUtils.ReadAttrEnum(e, name, defaultValue);

    public static T ReadAttrEnumCombin<T>(XmlElement? e, string name, T defaultValue) where T : struct, Enum =>
        KestXmlUtils.ReadAttrEnumCombin(e, name, defaultValue);
}
