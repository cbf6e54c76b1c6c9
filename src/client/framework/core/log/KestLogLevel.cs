namespace Game;

/// <summary>How much a log line matters; the threshold drops the lines below it.</summary>
public enum KestLogLevel
{
    Debug2 = 0,
    Debug = 1,
    Info2 = 2,
    Info = 3,
    Warning2 = 4,
    Warning = 5,
    Error = 6,
    Assertion = 7,
    Exception = 8,
    NoLog = 9,
}
