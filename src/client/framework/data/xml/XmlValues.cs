using System.Xml;

namespace Game;

/// <summary>Single values as they stand in XML: numbers, texts, words for true and false, dates, and members of enumerations.</summary>
internal static class XmlValues
{
    private static readonly char[] flagSeparators = ['|', ' '];

    public static bool IsValue(Type type) => type.IsEnum || Type.GetTypeCode(type) != TypeCode.Object;

    public static object Parse(string text, Type type)
    {
        if (type == typeof(string)) return text;
        if (type == typeof(bool)) return text.Trim() is var word && word != "" ? KestStrReader.ReadBool(word) : throw new FormatException();
        // Flags may stand apart by "|", as the tables have them, or by blanks.
        if (type.IsEnum) return Enums.Parse(type, string.Join(',', text.Split(flagSeparators, StringSplitOptions.RemoveEmptyEntries)));
        if (type == typeof(DateTime)) return XmlConvert.ToDateTime(text, XmlDateTimeSerializationMode.RoundtripKind);
        if (type == typeof(float)) return Numbers.ParseFloat(text);
        if (type == typeof(double)) return Numbers.ParseDouble(text);
        return Convert.ChangeType(text.Trim(), type, Numbers.culture);
    }

    public static string Text(object value) => value switch
    {
        string text => text,
        bool flag => flag ? "true" : "false",
        Enum member => member.ToString().Replace(", ", " "),
        DateTime time => XmlConvert.ToString(time, XmlDateTimeSerializationMode.RoundtripKind),
        IFormattable number => number.ToString(null, Numbers.culture),
        _ => value.ToString()!,
    };
}
