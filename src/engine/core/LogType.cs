namespace Orrery;

/// <summary>The kinds of log entries, with the numbers that reports carry.</summary>
public enum LogType
{
    Error = 0,
    Assert = 1,
    Warning = 2,
    Log = 3,
    Exception = 4,
}
