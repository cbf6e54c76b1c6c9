/*
 * Binds one Json value to the static methods of KestJSONObjectReader, so that callers pass only a
 * field name. The readers hand over whatever json holds at the time, so replacing it redirects
 * later reads. Names may be paths: "a.b" looks up "a", then "b" in it, and a missing step counts
 * as an absent field.
 */
namespace Game;

/// <summary>A JSON object with its readers as operations of its own.</summary>
public class KestJSONObject(Json? json = null)
{
    /// <summary>
    /// Keeps the given value itself, not a copy, so changes to it show here; null becomes an empty
    /// object, in which no field is found.
    /// </summary>
    public Json json { get; set; } = json ?? [];

    public override string ToString() => json.ToString();

    public Json? ReadObj(string name) => KestJSONObjectReader.ReadObj(json, name);
    /// <summary>
    /// The default stands in only for an absent field: the string "12" gives 0, and the number 12.7
    /// gives 12.
    /// </summary>
    public int ReadInt(string name, int defaultValue = 0) => KestJSONObjectReader.ReadInt(json, name, defaultValue);
    public bool ReadBool(string name, bool defaultValue = false) => KestJSONObjectReader.ReadBool(json, name, defaultValue);
    public float ReadFloat(string name, float defaultValue = 0) => KestJSONObjectReader.ReadFloat(json, name, defaultValue);
    public string? ReadStr(string name, string? defaultValue = "") => KestJSONObjectReader.ReadStr(json, name, defaultValue);

    public string[]? ReadStrList(string name, char split = ',', string[]? defaultValue = null) =>
        KestJSONObjectReader.ReadStrList(json, name, split, defaultValue);

    public object ReadEnum(string name, Type type, object defaultValue) => KestJSONObjectReader.ReadEnum(json, name, type, defaultValue);

    public T ReadEnum<T>(string name, T defaultValue = default) where T : struct, Enum =>
        KestJSONObjectReader.ReadEnum(json, name, defaultValue);

    public object ReadEnumCombin(string name, Type type, object defaultValue) =>
        KestJSONObjectReader.ReadEnumCombin(json, name, type, defaultValue);

    public T ReadEnumCombin<T>(string name, T defaultValue = default) where T : struct, Enum =>
        KestJSONObjectReader.ReadEnumCombin(json, name, defaultValue);

    public DateTime ReadDateTime(string name, DateTime defaultValue) => KestJSONObjectReader.ReadDateTime(json, name, defaultValue);
    /// <summary>
    /// An absent field gives KestDateTime.NO_INIT_DATETIME.
    /// </summary>
    public DateTime ReadDateTime(string name) => KestJSONObjectReader.ReadDateTime(json, name);
    public DateTime ReadDateTimeTS(string name, DateTime defaultValue) => KestJSONObjectReader.ReadDateTimeTS(json, name, defaultValue);
    public DateTime ReadDateTimeTS(string name) => KestJSONObjectReader.ReadDateTimeTS(json, name);
}
