/*
 * Wraps one Json value, or none, and gives lenient access to it. Reads go through the two Find
 * methods, which return null for a wrong kind, a missing name or an index out of range, and the
 * readers turn that null into a default. Writes go through the two Put methods and Append, which
 * change the wrapped value in place and do nothing where the target doesn't fit. Callers therefore
 * get no sign that a write was dropped and have to check the kind or length first if it matters.
 */
namespace Game;

/// <summary>A JSON value as scripts and tables read it: numbers that are written as texts, by name, path or place.</summary>
/// <remarks>Wrappers share their values, so a change through one of them is seen by the others.</remarks>
public class KestLuaJson(Json? json)
{
    public KestLuaJson() : this(new Json())
    {
    }

    public KestLuaJson(string text) : this(Json.Parse(text))
    {
    }

    /// <summary>
    /// Null stands for no value at all, which differs from a JSON null: every kind check, IsNull
    /// included, is then false, reads by name or index find nothing and writes are ignored.
    /// </summary>
    public Json? json { get; private set; } = json;

    public override string ToString() => json?.ToString() ?? "";
    public Json? ToJsonObject() => json;
    /// <summary>
    /// A shallow clone is a new wrapper around the same Json, so a Write through it also changes
    /// this one; only the deep one asks Json for a copy.
    /// </summary>
    public KestLuaJson Clone(bool deep) => new(deep ? json?.Clone() : json);

    public bool Has(string name) => Find(name) is not null;

    public bool IsBool() => json?.kind == JsonKind.Bool;
    public bool IsNumber() => json?.kind == JsonKind.Number;
    public bool IsNull() => json?.kind == JsonKind.Null;
    public bool IsArray() => json?.kind == JsonKind.Array;
    public bool IsObject() => json?.kind == JsonKind.Object;
    public bool IsString() => json?.kind == JsonKind.String;
    /// <summary>
    /// Gives 0 for anything but an array, objects included, so a loop up to this length needs no
    /// kind check.
    /// </summary>
    public int ArrayLength() => IsArray() ? json!.count : 0;

    /// <summary>
    /// Narrows the long by a cast, so only values in the int range come through intact; in an
    /// unchecked context 4294967297 becomes 1.
    /// </summary>
    public int Int() => (int)Long();
    public long Long() => json?.whole ?? 0;
    public float Float() => json?.number ?? 0;
    public bool Bool() => json?.flag ?? false;
    /// <summary>
    /// Unlike ReadStr, this turns a value without text into "" and so never gives null.
    /// </summary>
    public string Str() => json?.text ?? "";
    public object Enum(Type type, object defaultValue) => KestStrReader.ReadEnum(json?.text, type, defaultValue);
    public object EnumCombin(Type type, object defaultValue) => KestStrReader.ReadEnumCombin(json?.text, type, defaultValue);
    public T? Object<T>(bool useArray = false) => ToObject<T>(json, useArray);

    /// <summary>
    /// Without a value the result is default(T): null for a class, but 0 for an int, which can't be
    /// told from a real 0.
    /// </summary>
    public static T? ToObject<T>(Json? json, bool useArray = false) => json is null ? default : json.ToRecord<T>();
    public static T? ToObject<T>(string text, bool useArray = false) => Json.ToRecord<T>(text);

    private Json? Find(string name) => json?.kind == JsonKind.Object ? KestJSONObjectReader.Get(json, name) : null;
    /// <summary>
    /// With three elements the indexes 0 to 2 are found, while -1 and 3 give null. Put by index
    /// relies on this same check.
    /// </summary>
    private Json? Find(int i) => IsArray() && i >= 0 && i < json!.count ? json[i] : null;

    public KestLuaJson? Read(string name) => Wrapped(Find(name));
    public KestLuaJson? Read(int i) => Wrapped(Find(i));

    /// <summary>
    /// Parses the text of the field, whereas Int and ReadLong take its whole number, so they can
    /// answer differently for the same field.
    /// </summary>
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

    public object ReadEnum(string name, Type type, object defaultValue) => KestStrReader.ReadEnum(Find(name)?.text, type, defaultValue);
    public object ReadEnum(int i, Type type, object defaultValue) => KestStrReader.ReadEnum(Find(i)?.text, type, defaultValue);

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
    private static string? TextOr(Json? value, string? defaultValue) => value is null ? defaultValue : value.text;

    /// <summary>
    /// A value without text doesn't fall back to the default; it goes to the conversion as "".
    /// </summary>
    private static DateTime TimeOr(Json? value, DateTime defaultValue) =>
        value is null ? defaultValue : KestDateTime.TimestampToDateTime(value.text ?? "");

    public void Write(string name, int value) => Put(name, value);
    public void Write(string name, float value) => Put(name, value);
    public void Write(string name, bool value) => Put(name, value);
    public void Write(string name, string value) => Put(name, value);
    /// <summary>
    /// A wrapper without a value is stored as Json.none, so the field is still set rather than
    /// skipped.
    /// </summary>
    public void Write(string name, KestLuaJson value) => Put(name, value.json ?? Json.none);

    /// <summary>
    /// Replaces an element that is already there; an array grows only through Add.
    /// </summary>
    public void Write(int i, int value) => Put(i, value);
    public void Write(int i, float value) => Put(i, value);
    public void Write(int i, bool value) => Put(i, value);

    /// <summary>Puts what the text says as JSON, not the text.</summary>
    public void Write(int i, string value) => Put(i, Json.Parse(value));
    public void Write(int i, KestLuaJson value) => Put(i, value.json ?? Json.none);

    public void Add(int value) => Append(value);
    public void Add(float value) => Append(value);
    public void Add(bool value) => Append(value);
    public void Add(string value) => Append(value);
    public void Add(KestLuaJson value) => Append(value.json ?? Json.none);

    /// <summary>Sets a field at the end of a path; objects that are missing on the way are made.</summary>
    private void Put(string name, Json value)
    {
        // Walks down one object per name. On an empty object, "a.b.c" makes "a", then "b" inside
        // it, and sets "c" there.
        var at = json;
        // Also ends the walk when a step is no object: with {"a":5}, writing "a.b" leaves the 5 as
        // it is and sets nothing.
        while (at?.kind == JsonKind.Object)
        {
            // A dot always splits the name, so a field whose own name holds a dot can't be set
            // this way.
            var dot = name.IndexOf('.');
            if (dot < 0)
            {
                at.Set(name, value);
                return;
            }
            var head = name[..dot];
            // Has to come before the step down, which reads at[head] and needs the field to exist.
            if (!at.Has(head)) at.Add(head, new Json());
            (at, name) = (at[head], name[(dot + 1)..]);
        }
    }

    private void Put(int i, Json value)
    {
        if (Find(i) is not null) json![i] = value;
    }

    private void Append(Json value)
    {
        if (IsArray()) json!.Add(value);
    }
}
