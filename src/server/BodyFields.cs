namespace Server;

/// <summary>Reads the fields that a request has to have; one that is missing or of another kind refuses the request.</summary>
public static class BodyFields
{
    public static string Text(this Json body, string name) => body[name]?.text ?? throw new Refusal(RspCode.ClientError);

    public static int Int(this Json body, string name) =>
        body[name] is { isWhole: true, whole: >= int.MinValue and <= int.MaxValue } number
            ? (int)number.whole
            : throw new Refusal(RspCode.ClientError);

    /// <summary>The values of all fields of a name: a body holds a change record as often as the change was made.</summary>
    public static IEnumerable<Json> All(this Json body, string name) => body.items.Where((_, at) => body.fields[at] == name);
}
