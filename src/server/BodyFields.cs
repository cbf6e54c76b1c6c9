namespace Server;

/// <summary>Reads the fields that a request has to have; one that is missing or of another kind refuses the request.</summary>
public static class BodyFields
{
    public static string Text(this Json body, string name) => Text(body[name]);
    public static int Int(this Json body, string name) => Int(body[name]);

    /// <summary>A number that can't be below 0, which would turn a cost into a gain.</summary>
    public static int Amount(this Json body, string name) =>
        body.Int(name) is >= 0 and var amount ? amount : throw new Refusal(RspCode.ClientError);

    public static IReadOnlyList<Json> Items(this Json body, string name) =>
        body[name] is { kind: JsonKind.Array } array ? array.items : throw new Refusal(RspCode.ClientError);

    public static Json Texts(this Json body, string name) => Json.Array(body.Items(name).Select(item => (Json)Text(item)));
    public static Json Ints(this Json body, string name) => Json.Array(body.Items(name).Select(item => (Json)Int(item)));

    /// <summary>An object with only these numbers and texts of a record.</summary>
    public static Json Pick(this Json record, string[] ints, string[] texts)
    {
        var picked = new Json();
        foreach (var name in ints) picked.Add(name, record.Int(name));
        foreach (var name in texts) picked.Add(name, record.Text(name));
        return picked;
    }

    /// <summary>The values of all fields with one of the names: a body holds a change record as often as the change was made.</summary>
    public static IEnumerable<Json> All(this Json body, params string[] names) =>
        body.items.Where((_, at) => names.Contains(body.fields[at]));

    private static string Text(Json? value) => value?.text ?? throw new Refusal(RspCode.ClientError);

    private static int Int(Json? value) =>
        value is { isWhole: true, whole: >= int.MinValue and <= int.MaxValue } ? (int)value.whole : throw new Refusal(RspCode.ClientError);
}
