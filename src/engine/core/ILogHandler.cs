namespace Orrery;

/// <summary>Takes every log entry first; the game puts its own in front of the engine's.</summary>
public interface ILogHandler
{
    /// <summary>Without arguments the format is the finished text and is not formatted again.</summary>
    void LogFormat(LogType type, EngineObject? context, string format, params object?[] args);

    void LogException(Exception exception, EngineObject? context);
}
