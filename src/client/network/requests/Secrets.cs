namespace Game;

/// <summary>Writes the bodies of requests and answers for logs: without what would let a reader pass for the player.</summary>
public static class Secrets
{
    private const string mask = "***";

    private static readonly HashSet<string> fields =
    [
        "token", "loginToken", "password", "passwordOld", "auth", "pcert", "deviceId", "userAgentLoginData", "rnRealName", "rnIdNumber",
    ];

    public static string Mask(Json? body) => body is null ? "null" : Hide(body.Clone()).ToString();

    /// <summary>A text that isn't JSON stays as it is.</summary>
    public static string Mask(string text) => Json.Parse(text) is { count: > 0 } body ? Hide(body).ToString() : text;

    private static Json Hide(Json value)
    {
        for (var i = 0; i < value.count; i++)
        {
            var isSecret = value.kind == JsonKind.Object && fields.Contains(value.fields[i]);
            value[i] = isSecret ? mask : Hide(value[i]);
        }
        return value;
    }
}
