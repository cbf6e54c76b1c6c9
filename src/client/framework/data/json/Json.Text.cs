/*
 * Turns texts into Json values and back with the token reader and writer of System.Text.Json.
 * Parse moves to the first token and hands the reader to ReadValue, which calls itself for nested
 * values; ToString mirrors this through Write. Records go by way of text: FromRecord serializes
 * and parses, ToRecord deserializes. Parse answers broken text with a null value, whereas ToRecord
 * throws.
 */
using System.Text;
using System.Text.Encodings.Web;
using System.Text.Json;

namespace Game;

/// <content>Values as texts, and texts and values as records.</content>
public sealed partial class Json
{
    /// <summary>
    /// Allows 512 levels in place of the reader's default of 64; deeper text makes Parse return a
    /// null value.
    /// </summary>
    private static readonly JsonReaderOptions lenient = new()
    {
        AllowTrailingCommas = true,
        CommentHandling = JsonCommentHandling.Skip,
        MaxDepth = 512,
    };

    /// <summary>
    /// The encoder leaves characters such as "&lt;" and "&amp;" as they are, so the text isn't fit
    /// to be put into HTML unescaped. With SkipValidation, Write alone has to pair each start with
    /// its end.
    /// </summary>
    private static readonly JsonWriterOptions compact = new()
    {
        Encoder = JavaScriptEncoder.UnsafeRelaxedJsonEscaping,
        SkipValidation = true,
        MaxDepth = 512,
    };

    /// <summary>
    /// The serializer takes only properties unless IncludeFields is set. A number may also come as
    /// a string, "12" for 12.
    /// </summary>
    private static readonly JsonSerializerOptions byFieldName = new()
    {
        IncludeFields = true,
        AllowTrailingCommas = true,
        ReadCommentHandling = JsonCommentHandling.Skip,
        NumberHandling = System.Text.Json.Serialization.JsonNumberHandling.AllowReadingFromString,
    };

    /// <summary>Reads a text; one that isn't JSON gives a null value, in which no field is found.</summary>
    public static Json Parse(string? text)
    {
        try
        {
            var reader = new Utf8JsonReader(Encoding.UTF8.GetBytes(text ?? ""), lenient);
            if (!reader.Read()) return none;
            var value = ReadValue(ref reader);
            // Reads on so that anything behind the value spoils the text: "{} x" makes this Read
            // throw and gives a null value, not an empty object.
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
        // Disposing the writer flushes it, so this using has to end before the buffer is read.
        using (var writer = new Utf8JsonWriter(buffer, compact)) Write(writer);
        return Encoding.UTF8.GetString(buffer.GetBuffer(), 0, (int)buffer.Length);
    }

    /// <summary>
    /// Expects the reader on a value's first token and leaves it on the last, so that the next Read
    /// in a loop finds the following name, element or end. The reader is a struct; without ref the
    /// caller's position wouldn't advance.
    /// </summary>
    private static Json ReadValue(ref Utf8JsonReader reader)
    {
        switch (reader.TokenType)
        {
            case JsonTokenType.String: return reader.GetString();
            case JsonTokenType.True: return true;
            case JsonTokenType.False: return false;
            // 5 becomes a whole number; 5.0 and 9223372036854775808 don't parse as a long and
            // become doubles with isWhole false.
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
            // Has to come before the double, which can't hold every long: 9007199254740993 would
            // turn into 9007199254740992.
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
            // NaN and infinity end here too, as JSON has no notation for them.
            default: writer.WriteNullValue(); break;
        }
    }
}
