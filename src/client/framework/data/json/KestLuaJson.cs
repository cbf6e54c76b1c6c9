namespace Game;

/// <summary>A JSON value as scripts and tables read it: numbers that are written as texts, by name, path or place.</summary>
/// <remarks>Wrappers share their values, so a change through one of them is seen by the others.</remarks>
public partial class KestLuaJson(Json? json)
{
    public KestLuaJson() : this(new Json())
    {
    }

    public KestLuaJson(string text) : this(Json.Parse(text))
    {
    }

    public Json? json { get; private set; } = json;

    public override string ToString() => json?.ToString() ?? "";
    public Json? ToJsonObject() => json;
    public KestLuaJson Clone(bool deep) => new(deep ? json?.Clone() : json);

    public bool Has(string name) => Find(name) is not null;

    public bool IsBool() => json?.kind == JsonKind.Bool;
    public bool IsNumber() => json?.kind == JsonKind.Number;
    public bool IsNull() => json?.kind == JsonKind.Null;
    public bool IsArray() => json?.kind == JsonKind.Array;
    public bool IsObject() => json?.kind == JsonKind.Object;
    public bool IsString() => json?.kind == JsonKind.String;
    public int ArrayLength() => IsArray() ? json!.count : 0;

    public int Int() => (int)Long();
    public long Long() => json?.whole ?? 0;
    public float Float() => json?.number ?? 0;
    public bool Bool() => json?.flag ?? false;
    public string Str() => json?.text ?? "";
    public object Enum(Type type, object defaultValue) => KestStrReader.ReadEnum(json?.text, type, defaultValue);
    public object EnumCombin(Type type, object defaultValue) => KestStrReader.ReadEnumCombin(json?.text, type, defaultValue);
    public T? Object<T>(bool useArray = false) => ToObject<T>(json, useArray);

    public static T? ToObject<T>(Json? json, bool useArray = false) => json is null ? default : json.ToRecord<T>();
    public static T? ToObject<T>(string text, bool useArray = false) => Json.ToRecord<T>(text);

    private Json? Find(string name) => json?.kind == JsonKind.Object ? KestJSONObjectReader.Get(json, name) : null;
    private Json? Find(int i) => IsArray() && i >= 0 && i < json!.count ? json[i] : null;
}
