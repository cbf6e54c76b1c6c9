namespace Game;

/// <summary>Stands before the engine's log and adds the traceback of the running script to warnings and errors.</summary>
public class KestLogHandler : ILogHandler
{
    private readonly ILogHandler _defaultLogHandler = EngineLog.handler;

    public KestLogHandler() => EngineLog.handler = this;

    public virtual void LogFormat(LogType logType, EngineObject? context, string format, params object?[] args)
    {
        if (logType is LogType.Error or LogType.Warning or LogType.Exception && !format.Contains(KestLog.LuaTraceTag))
            format += TraceFor(args);
        _defaultLogHandler.LogFormat(logType, context, format, args);
    }

    /// <summary>Script lines can hold braces, which mean something only where there are arguments to fill in.</summary>
    private static string TraceFor(object?[] args) =>
        args.Length == 0 ? KestLog.LuaStack() : KestLog.LuaStack().Replace("{", "{{").Replace("}", "}}");

    public virtual void LogException(Exception exception, EngineObject? context) =>
        _defaultLogHandler.LogException(exception.GetType().Name.Contains("LuaException") ? Readable(exception) : exception, context);

    private static Exception Readable(Exception error) =>
        new($"LuaException:{KestLog.LuaStackFormat(error.Message)}\n{KestLog.InMsgStackTraceTag}\n{error.StackTrace}\n");
}
