namespace Orrery;

/// <summary>What a routine waits for at a yield.</summary>
public readonly struct Wait
{
    internal enum Kind { Frame, Seconds, RealSeconds, Condition, Routine, Operation, EndOfFrame }

    internal readonly Kind kind;
    internal readonly double seconds;
    internal readonly object? subject;

    private Wait(Kind kind, double seconds = 0, object? subject = null)
    {
        this.kind = kind;
        this.seconds = seconds;
        this.subject = subject;
    }

    public static Wait frame => new(Kind.Frame);

    /// <summary>The end of this frame, after it was drawn.</summary>
    public static Wait endOfFrame => new(Kind.EndOfFrame);

    public static Wait Seconds(float seconds) => new(Kind.Seconds, seconds);

    /// <summary>Seconds that pass at any time scale.</summary>
    public static Wait RealSeconds(float seconds) => new(Kind.RealSeconds, seconds);

    /// <summary>Goes on in the first frame in which the condition holds; it is first asked at once.</summary>
    public static Wait Until(Func<bool> condition) => new(Kind.Condition, subject: condition);

    public static Wait For(Routine routine) => new(Kind.Routine, subject: routine);

    public static Wait For(IAwaitable operation) => new(Kind.Operation, subject: operation);
}
