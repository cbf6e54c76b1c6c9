namespace Game;

/// <summary>Ends an update; whoever started it learns the kind, the file and the reason.</summary>
internal sealed class UpdateFailure(int errorType, string message, string file = "", string reason = "") : Exception(message)
{
    internal int errorType { get; } = errorType;
    internal string file { get; } = file;
    internal string reason { get; } = reason;

    internal string logText { get; init; } = message;

    /// <summary>A failed extraction is told as an error only, not as the end of the run.</summary>
    internal bool isEnd { get; init; } = true;
}
