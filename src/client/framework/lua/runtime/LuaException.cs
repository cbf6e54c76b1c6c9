namespace KestLua;

/// <summary>An error that left a script; its message ends with the script's own stack.</summary>
public sealed class LuaException(string message, Exception? cause = null) : Exception(message, cause)
{
    /// <summary>Begins where a host function failed, if the error came from one.</summary>
    public override string? StackTrace => InnerException is { StackTrace: { } inner } ? $"{inner}\n{base.StackTrace}" : base.StackTrace;
}
