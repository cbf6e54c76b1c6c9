using System.Collections;
using System.Text.Encodings.Web;
using System.Text.Json;
using System.Text;

namespace Game;

/// <summary>A JSON value that can be changed: objects keep the order of their fields and may hold a name twice.</summary>
/// <example><code>new Json { { "id", 12 }, { "names", Json.Array("a", "b") } }</code></example>
public sealed class Json : IEnumerable
{
    private static readonly List<Json> noValues = [];
    private static readonly List<string> noNames = [];

    private static readonly JsonReaderOptions lenient = new()
    {
        AllowTrailingCommas = true,
        CommentHandling = JsonCommentHandling.Skip,
        MaxDepth = 512,
    };

    private static readonly JsonWriterOptions compact = new()
    {
        Encoder = JavaScriptEncoder.UnsafeRelaxedJsonEscaping,
        SkipValidation = true,
        MaxDepth = 512,
    };

    private static readonly JsonSerializerOptions byFieldName = new()
    {
        IncludeFields = true,
        AllowTrailingCommas = true,
        ReadCommentHandling = JsonCommentHandling.Skip,
        NumberHandling = System.Text.Json.Serialization.JsonNumberHandling.AllowReadingFromString,
    };

    private readonly List<Json> values = noValues;
    private readonly List<string> names = noNames;
    private readonly double number_;

    /// <summary>An empty object.</summary>
    public Json() : this(JsonKind.Object)
    {
    }

    private Json(JsonKind kind)
    {
        this.kind = kind;
        if (kind is JsonKind.Object or JsonKind.Array) values = [];
        if (kind is JsonKind.Object) names = [];
    }

    private Json(double number, long? whole) : this(JsonKind.Number)
    {
        number_ = number;
        isWhole = whole is not null;
        this.whole = whole ?? 0;
    }

    private Json(string text) : this(JsonKind.String) => this.text = text;
    private Json(bool flag) : this(JsonKind.Bool) => this.flag = flag;

    public JsonKind kind { get; }

    /// <summary>The text of a string; other values have none.</summary>
    public string? text { get; }

    /// <summary>Whether a number was written without decimals.</summary>
    public bool isWhole { get; }

    /// <summary>The value of a whole number; 0 for every other value.</summary>
    public long whole { get; }

    public bool flag { get; }

    public static Json none => new(JsonKind.Null);

    public static Json Array(params IEnumerable<Json> elements)
    {
        var array = new Json(JsonKind.Array);
        array.values.AddRange(elements);
        return array;
    }

    public static implicit operator Json(int value) => new(value, value);
    public static implicit operator Json(long value) => new(value, value);
    public static implicit operator Json(bool value) => new(value);
    public static implicit operator Json(string? value) => value is null ? none : new(value);

    /// <summary>Takes the number as it is written, so 0.1 stays 0.1.</summary>
    public static implicit operator Json(float value) => new(double.Parse(Numbers.Text(value), Numbers.culture), null);

    public float number => (float)number_;

    /// <summary>The number with its decimals cut off.</summary>
    public long truncated => isWhole ? whole : (long)number_;

    /// <summary>How many fields or elements there are.</summary>
    public int count => values.Count;

    /// <summary>The names of an object's fields, in their order.</summary>
    public IReadOnlyList<string> fields => names;

    /// <summary>The first field of that name; null when there is none.</summary>
    public Json? this[string name] => names.IndexOf(name) is >= 0 and var at ? values[at] : null;

    /// <summary>The element, or the value of the field, at that place.</summary>
    public Json this[int index]
    {
        get => values[index];
        set => values[index] = value;
    }

    public bool Has(string name) => names.Contains(name);

    /// <summary>Adds a field to an object; one of the same name stays.</summary>
    public void Add(string name, Json value)
    {
        Expect(JsonKind.Object);
        names.Add(name);
        values.Add(value);
    }

    /// <summary>Adds an element to an array.</summary>
    public void Add(Json value)
    {
        Expect(JsonKind.Array);
        values.Add(value);
    }

    /// <summary>Puts a field at an object's end, in place of those of the same name.</summary>
    public void Set(string name, Json value)
    {
        Remove(name);
        Add(name, value);
    }

    public bool Remove(string name)
    {
        var before = names.Count;
        for (var i = before - 1; i >= 0; i--)
        {
            if (names[i] != name) continue;
            names.RemoveAt(i);
            values.RemoveAt(i);
        }
        return names.Count < before;
    }

    /// <summary>Takes this very element out of an array.</summary>
    public bool RemoveItem(Json element)
    {
        Expect(JsonKind.Array);
        return values.Remove(element);
    }

    /// <summary>A copy that shares nothing with this value.</summary>
    public Json Clone()
    {
        if (kind is not (JsonKind.Object or JsonKind.Array)) return this;
        var copy = new Json(kind);
        copy.names.AddRange(names);
        foreach (var value in values) copy.values.Add(value.Clone());
        return copy;
    }

    /// <summary>The elements of an array or the values of an object.</summary>
    public IReadOnlyList<Json> items => values;

    public List<Json>.Enumerator GetEnumerator() => values.GetEnumerator();

    IEnumerator IEnumerable.GetEnumerator() => values.GetEnumerator();

    private void Expect(JsonKind wanted)
    {
        if (kind != wanted) throw new InvalidOperationException($"a JSON value of kind {kind} can't take what an {wanted} takes");
    }

    /// <summary>Reads a text; one that isn't JSON gives a null value, in which no field is found.</summary>
    public static Json Parse(string? text)
    {
        try
        {
            var reader = new Utf8JsonReader(Encoding.UTF8.GetBytes(text ?? ""), lenient);
            if (!reader.Read()) return none;
            var value = ReadValue(ref reader);
            return reader.Read() ? none : value;
        }
        catch (Exception error) when (error is JsonException or InvalidOperationException)
        {
            // The reader has a second kind of error for a text with half a character.
            return none;
        }
    }

    /// <summary>Fills a record's public members from the fields of the same names; a text that doesn't fit is an error.</summary>
    public static T? ToRecord<T>(string text) => JsonSerializer.Deserialize<T>(text, byFieldName);

    public static object? ToRecord(string text, Type type) => JsonSerializer.Deserialize(text, type, byFieldName);

    /// <summary>A record's public members as fields of the same names.</summary>
    public static Json FromRecord(object record) => record as Json ?? Parse(JsonSerializer.Serialize(record, byFieldName));

    public T? ToRecord<T>() => ToRecord<T>(ToString());

    public override string ToString()
    {
        using var buffer = new MemoryStream();
        using (var writer = new Utf8JsonWriter(buffer, compact)) Write(writer);
        return Encoding.UTF8.GetString(buffer.GetBuffer(), 0, (int)buffer.Length);
    }

    private static Json ReadValue(ref Utf8JsonReader reader)
    {
        switch (reader.TokenType)
        {
            case JsonTokenType.String: return reader.GetString();
            case JsonTokenType.True: return true;
            case JsonTokenType.False: return false;
            case JsonTokenType.Number: return reader.TryGetInt64(out var whole) ? whole : new Json(reader.GetDouble(), null);
            case JsonTokenType.StartObject:
                var made = new Json();
                while (reader.Read() && reader.TokenType != JsonTokenType.EndObject)
                {
                    var name = reader.GetString()!;
                    reader.Read();
                    made.Add(name, ReadValue(ref reader));
                }
                return made;
            case JsonTokenType.StartArray:
                var array = Array();
                while (reader.Read() && reader.TokenType != JsonTokenType.EndArray) array.Add(ReadValue(ref reader));
                return array;
            default: return none;
        }
    }

    private void Write(Utf8JsonWriter writer)
    {
        switch (kind)
        {
            case JsonKind.String: writer.WriteStringValue(text); break;
            case JsonKind.Bool: writer.WriteBooleanValue(flag); break;
            case JsonKind.Number when isWhole: writer.WriteNumberValue(whole); break;
            case JsonKind.Number when double.IsFinite(number_): writer.WriteNumberValue(number_); break;
            case JsonKind.Object:
                writer.WriteStartObject();
                for (var i = 0; i < values.Count; i++)
                {
                    writer.WritePropertyName(names[i]);
                    values[i].Write(writer);
                }
                writer.WriteEndObject();
                break;
            case JsonKind.Array:
                writer.WriteStartArray();
                foreach (var value in values) value.Write(writer);
                writer.WriteEndArray();
                break;
            default: writer.WriteNullValue(); break;
        }
    }
}
