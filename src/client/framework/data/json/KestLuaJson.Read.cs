/*
 * Looks up a field by name or an element by index through Find and turns the result into a plain
 * value. The int, float, bool and enum readers hand the found text to KestStrReader, so a missing
 * value, a value without text and an empty text all end at the caller's default. ReadLong takes
 * the whole number of the value instead, and the TS dates go through TimeOr.
 */
namespace Game;

/// <content>Fields and elements as values; what is missing, or has no text, gives the default.</content>
public partial class KestLuaJson
{
    /// <summary>
    /// A missing field gives null, not an empty wrapper, so a chain of reads has to check each
    /// step.
    /// </summary>
    public KestLuaJson? Read(string name) => Wrapped(Find(name));
    public KestLuaJson? Read(int i) => Wrapped(Find(i));

    public int ReadInt(string name, int defaultValue = 0) => KestStrReader.ReadInt(Find(name)?.text, defaultValue);
    public int ReadInt(int i, int defaultValue = 0) => KestStrReader.ReadInt(Find(i)?.text, defaultValue);

    public float ReadFloat(string name, float defaultValue = 0) => KestStrReader.ReadFloat(Find(name)?.text, defaultValue);
    public float ReadFloat(int i, float defaultValue = 0) => KestStrReader.ReadFloat(Find(i)?.text, defaultValue);

    public bool ReadBool(string name, bool defaultValue = false) => KestStrReader.ReadBool(Find(name)?.text, defaultValue);
    public bool ReadBool(int i, bool defaultValue = false) => KestStrReader.ReadBool(Find(i)?.text, defaultValue);

    /// <summary>Gives null, not the default, for a value that is no text.</summary>
    public string? ReadStr(string name, string? defaultValue = "") => TextOr(Find(name), defaultValue);
    public string? ReadStr(int i, string? defaultValue = "") => TextOr(Find(i), defaultValue);

    /// <summary>A number that is written as one, not as a text.</summary>
    public long ReadLong(string name, int defaultValue = 0) => Find(name)?.whole ?? defaultValue;
    public long ReadLong(int i, int defaultValue = 0) => Find(i)?.whole ?? defaultValue;

    /// <summary>
    /// The default covers only missing or empty text: a text that names no member of the type makes
    /// Enums.Parse throw an ArgumentException.
    /// </summary>
    public object ReadEnum(string name, Type type, object defaultValue) => KestStrReader.ReadEnum(Find(name)?.text, type, defaultValue);
    public object ReadEnum(int i, Type type, object defaultValue) => KestStrReader.ReadEnum(Find(i)?.text, type, defaultValue);

    /// <summary>
    /// Joins members by bitwise or: "A|B" with the values 1 and 4 gives 5. Each piece must name a
    /// member, so "A|" throws for its empty end.
    /// </summary>
    public object ReadEnumCombin(string name, Type type, object defaultValue) =>
        KestStrReader.ReadEnumCombin(Find(name)?.text, type, defaultValue);

    public object ReadEnumCombin(int i, Type type, object defaultValue) => KestStrReader.ReadEnumCombin(Find(i)?.text, type, defaultValue);

    public DateTime ReadDateTime(string name, DateTime defaultValue) => KestStrReader.ReadDateTime(Find(name)?.text, defaultValue);
    public DateTime ReadDateTime(int i, DateTime defaultValue) => KestStrReader.ReadDateTime(Find(i)?.text, defaultValue);
    public DateTime ReadDateTime(string name) => ReadDateTime(name, KestDateTime.NO_INIT_DATETIME);
    public DateTime ReadDateTime(int i) => ReadDateTime(i, KestDateTime.NO_INIT_DATETIME);

    /// <summary>A date that is written as the milliseconds since 1970, in local time.</summary>
    public DateTime ReadDateTimeTS(string name, DateTime defaultValue) => TimeOr(Find(name), defaultValue);
    public DateTime ReadDateTimeTS(int i, DateTime defaultValue) => TimeOr(Find(i), defaultValue);
    public DateTime ReadDateTimeTS(string name) => ReadDateTimeTS(name, KestDateTime.NO_INIT_DATETIME);
    public DateTime ReadDateTimeTS(int i) => ReadDateTimeTS(i, KestDateTime.NO_INIT_DATETIME);

    public T? ReadObject<T>(string name, bool useArray = false) => ToObject<T>(Find(name), useArray);
    public T? ReadObject<T>(int i, bool useArray = false) => ToObject<T>(Find(i), useArray);

    private static KestLuaJson? Wrapped(Json? value) => value is null ? null : new(value);
    /// <summary>
    /// Keeps two cases apart: no value gives the default, while a value without text gives null
    /// even where a default was passed.
    /// </summary>
    private static string? TextOr(Json? value, string? defaultValue) => value is null ? defaultValue : value.text;

    /// <summary>
    /// Only a missing value gives the default. One that is there but has no text is converted as an
    /// empty text.
    /// </summary>
    private static DateTime TimeOr(Json? value, DateTime defaultValue) =>
        value is null ? defaultValue : KestDateTime.TimestampToDateTime(value.text ?? "");
}
