namespace Game;

/// <summary>The one way from the bridges to the device's side of the application.</summary>
public static class Phone
{
    /// <summary>The class name under which the application's own window is called.</summary>
    public const string activity = "Activity";

    /// <summary>The class with messages, sharing and the question for other programs.</summary>
    public const string utilities = "com.tarnwick.lib.AndroidUtils";

    static Phone() => Engine.OnReset(() => side = new DesktopSide());

    public static IPhoneSide side { get; set; } = new DesktopSide();

    public static void Call(string className, string method, params object?[] arguments) => side.Call(className, method, arguments);

    /// <summary>Calls a method for its answer; an answer of another type is a failure.</summary>
    public static T Ask<T>(string className, string method, params object?[] arguments) =>
        side.Call(className, method, arguments) is T answer
            ? answer
            : throw new InvalidCastException($"{className}.{method} doesn't answer with a {typeof(T).Name}");

    /// <summary>Calls a method; gives the text of its error, or null when it went well.</summary>
    public static string? ErrorOf(string className, string method, params object?[] arguments)
    {
        try
        {
            Call(className, method, arguments);
            return null;
        }
        catch (Exception error)
        {
            return error.Message;
        }
    }

    /// <summary>The component on the object to which the device's side reports; both are made when they are missing, and stay.</summary>
    internal static T Receiver<T>(string objectName) where T : Component
    {
        var host = SceneObject.FindActive(objectName) ?? new SceneObject(objectName);
        host.KeepAcrossScenes();
        return host.GetOrAdd<T>();
    }
}
