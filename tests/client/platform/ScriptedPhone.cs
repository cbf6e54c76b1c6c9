namespace ClientTests;

/// <summary>A phone that has every method: it notes each call, and answers or fails where a test says so.</summary>
internal sealed class ScriptedPhone : IPhoneSide
{
    private readonly Dictionary<string, Func<object?[], object?>> answers = [];

    public bool isMobile => true;

    /// <summary>Such as "startPay(text)".</summary>
    internal List<string> calls { get; } = [];

    /// <summary>Puts a new one in the place of the desktop.</summary>
    internal static ScriptedPhone Use()
    {
        var phone = new ScriptedPhone();
        Phone.side = phone;
        return phone;
    }

    internal void Answer(string method, object? answer) => answers[method] = _ => answer;

    internal void Answer(string method, Action<object?[]> act) => answers[method] = arguments =>
    {
        act(arguments);
        return null;
    };

    internal void Break(string method) => answers[method] = _ => throw new InvalidOperationException("broken");

    public object? Call(string className, string method, object?[] arguments)
    {
        calls.Add($"{method}({string.Join(", ", arguments.Select(Describe))})");
        return answers.GetValueOrDefault(method)?.Invoke(arguments);
    }

    private static object? Describe(object? argument) =>
        argument is Dictionary<string, string> texts ? KestAnalyticsBase.DictionaryToString(texts) : argument;
}
