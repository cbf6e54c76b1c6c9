using System.Collections.Concurrent;
using System.Globalization;

namespace Orrery;

/// <summary>The engine's log: entries go through the handler and then to whoever listens, on the main thread.</summary>
public static class EngineLog
{
    private static readonly ConcurrentQueue<(string message, string trace, LogType type)> fromThreads = [];
    private static int mainThread = Environment.CurrentManagedThreadId;

    static EngineLog() => Engine.OnReset(() =>
    {
        handler = defaultHandler;
        received = null;
        fromThreads.Clear();
        mainThread = Environment.CurrentManagedThreadId;
    });

    /// <summary>The handler that raises <see cref="received"/>; a handler of the game's hands its entries on to it.</summary>
    public static ILogHandler defaultHandler { get; } = new DefaultHandler();

    public static ILogHandler handler { get; set; } = defaultHandler;

    /// <summary>Raised with text, stack trace and type of each entry.</summary>
    public static event Action<string, string, LogType>? received;

    public static void Info(string text, EngineObject? context = null) => handler.LogFormat(LogType.Log, context, text);
    public static void Warning(string text, EngineObject? context = null) => handler.LogFormat(LogType.Warning, context, text);
    public static void Error(string text, EngineObject? context = null) => handler.LogFormat(LogType.Error, context, text);
    public static void Exception(Exception error, EngineObject? context = null) => handler.LogException(error, context);

    internal static void DeliverFromThreads()
    {
        while (fromThreads.TryDequeue(out var entry)) Tell(entry.message, entry.trace, entry.type);
    }

    private static string Place(EngineObject? context) => context switch
    {
        Component component => $" [{component.sceneObject.path}, {component.GetType().Name}]",
        SceneObject target => $" [{target.path}]",
        _ => "",
    };

    private static void Raise(string message, string trace, LogType type)
    {
        if (Environment.CurrentManagedThreadId == mainThread) Tell(message, trace, type);
        else fromThreads.Enqueue((message, trace, type));
    }

    // A listener that fails, for instance on a full disk, stops neither the others nor the game, and has no log to go to.
    private static void Tell(string message, string trace, LogType type)
    {
        foreach (var listener in Delegate.EnumerateInvocationList(received))
        {
            try
            {
                listener(message, trace, type);
            }
            catch (Exception error)
            {
                Console.Error.WriteLine($"The log can't be handed on: {error.Message}");
            }
        }
    }

    private sealed class DefaultHandler : ILogHandler
    {
        public void LogFormat(LogType type, EngineObject? context, string format, params object?[] args)
        {
            var text = args.Length == 0 ? format : string.Format(CultureInfo.InvariantCulture, format, args);
            Raise(text + Place(context), type is LogType.Log ? "" : Environment.StackTrace, type);
        }

        public void LogException(Exception exception, EngineObject? context) =>
            Raise($"{exception.GetType().Name}: {exception.Message}{Place(context)}", exception.StackTrace ?? "", LogType.Exception);
    }
}
