namespace Game;

/// <summary>Writes into the body of a request what has changed, so that the server can do the same.</summary>
public static class ChangeRecords
{
    /// <summary>The array of that name; the first call makes it.</summary>
    public static Json Records(this Json body, string name)
    {
        if (!body.Has(name)) body.Add(name, Json.Array());
        return body.Field(name);
    }

    public static void Record(this Json body, string name, Json record) => body.Records(name).Add(record);

    /// <summary>
    /// Records an "amount". If the array has a record with the same key, that one takes the amount and keeps its old values.
    /// </summary>
    /// <returns>The record that holds the amount.</returns>
    public static Json RecordAmount(this Json body, string name, Json record, string key = "id")
    {
        var value = record.Field(key).ToString();
        if (body.Records(name).items.FirstOrDefault(other => other[key]?.ToString() == value) is { } earlier)
        {
            earlier.Raise("amount", record.Int("amount"));
            return earlier;
        }
        body.Record(name, record);
        return record;
    }

    /// <summary>Adds to a number of a record; one that is missing counts as 0.</summary>
    public static void Raise(this Json record, string name, int add) => record.Set(name, KestJSONObjectReader.ReadInt(record, name) + add);

    public static Json ToJson(this IEnumerable<int> numbers) => Json.Array(numbers.Select(number => (Json)number));
    public static Json ToJson(this IEnumerable<string> texts) => Json.Array(texts.Select(text => (Json)text));
    public static Json ToJson(this DateTime time) => KestDateTime.DateTimeToTimestamp(time);
}
