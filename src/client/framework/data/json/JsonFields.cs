namespace Game;

/// <summary>
/// Reads the fields that a record has to have, for the game and its server alike; any other is a <see cref="JsonFieldException"/>.
/// </summary>
public static class JsonFields
{
    public static Json Field(this Json record, string name) => record[name] ?? throw new JsonFieldException($"there is no \"{name}\"");

    /// <summary>A number with its decimals cut off.</summary>
    public static int Int(this Json record, string name) => ToInt(record.Field(name), name);

    /// <summary>A whole number that can't be below 0, which would turn a cost into a gain.</summary>
    public static int Amount(this Json record, string name) =>
        record.Int(name) is >= 0 and var amount && record.Field(name).isWhole ? amount : throw Misfit(name, "amount");

    public static string Text(this Json record, string name) => ToText(record.Field(name), name);
    public static DateTime Time(this Json record, string name) => KestDateTime.TimestampToDateTime(record.Text(name));

    public static IReadOnlyList<Json> Items(this Json record, string name) =>
        record.Field(name) is { kind: JsonKind.Array } array ? array.items : throw Misfit(name, "array");

    public static List<int> Ints(this Json record, string name) => [.. record.Items(name).Select(item => ToInt(item, name))];
    public static List<string> Texts(this Json record, string name) => [.. record.Items(name).Select(item => ToText(item, name))];

    /// <summary>An object with only these numbers and texts of a record.</summary>
    public static Json Pick(this Json record, string[] ints, string[] texts)
    {
        var picked = new Json();
        foreach (var name in ints) picked.Add(name, record.Int(name));
        foreach (var name in texts) picked.Add(name, record.Text(name));
        return picked;
    }

    /// <summary>Reads all elements of an array; an error tells at which one it stopped.</summary>
    public static void Each(this Json array, Action<Json> read) => array.Each((record, _) => read(record));

    public static void Each(this Json array, Action<Json, int> read)
    {
        if (array.kind != JsonKind.Array) throw new JsonFieldException($"{array.kind} in place of an array");
        for (var i = 0; i < array.count; i++)
        {
            try
            {
                read(array[i], i);
            }
            catch (Exception error)
            {
                throw new FormatException($"{error.Message}&&number={i}&&{array[i]}", error);
            }
        }
    }

    private static int ToInt(Json value, string name) => value is { kind: JsonKind.Number, truncated: >= int.MinValue and <= int.MaxValue }
        ? (int)value.truncated
        : throw Misfit(name, "number of 32 bits");

    private static string ToText(Json value, string name) => value.text ?? throw Misfit(name, "text");
    private static JsonFieldException Misfit(string name, string kind) => new($"\"{name}\" holds no {kind}");
}
