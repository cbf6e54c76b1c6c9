/*
 * Drives an iterator from one wait to the next. Advance runs the body until it yields a wait that
 * has to last, Begin records that wait, and Step later asks whether it is over and calls Advance
 * again. When the body ends or throws, Finish stops the routine and resumes its waiter within the
 * same call.
 */
namespace Orrery;

/// <summary>The handle of a running routine.</summary>
public sealed class Routine
{
    private readonly IEnumerator<Wait> body;
    private Wait wait;
    private double due;
    private int startFrame;
    private Routine? waiter;

    internal readonly Component owner;
    internal int slot = -1;

    internal Routine(Component owner, IEnumerator<Wait> body) => (this.owner, this.body) = (owner, body);

    public bool isDone { get; private set; }

    internal bool waitsForEndOfFrame => wait.kind == Wait.Kind.EndOfFrame;

    /// <summary>Ends it where it stands; who waits for it goes on in the next frame.</summary>
    public void Stop()
    {
        isDone = true;
        Routines.Remove(this);
    }

    /// <summary>Runs on while nothing has to be waited for.</summary>
    internal void Advance()
    {
        try
        {
            while (!isDone)
            {
                if (!body.MoveNext())
                {
                    Finish();
                    return;
                }
                Begin(body.Current);
                if (!isDone && !IsOverAtOnce()) return;
            }
        }
        catch (Exception error)
        {
            EngineLog.Exception(error, owner);
            Finish();
        }
    }

    private void Begin(Wait next)
    {
        wait = next;
        startFrame = Time.frame;
        if (next.kind == Wait.Kind.Seconds) due = Time.exactNow + next.seconds;
        if (next.kind == Wait.Kind.RealSeconds) due = Time.exactUnscaledNow + next.seconds;
        // There is room for one waiter: a later one takes the place of an earlier one, which then
        // finds isDone through its own Step.
        if (next.subject is Routine { isDone: false } other) other.waiter = this;
    }

    /// <summary>
    /// Waits without a subject aren't asked at once, so even Seconds(0) lasts until a later frame.
    /// </summary>
    private bool IsOverAtOnce() => wait.subject is not null && IsOver();

    private bool IsOver() => wait.kind switch
    {
        Wait.Kind.Seconds => Time.exactNow >= due,
        Wait.Kind.RealSeconds => Time.exactUnscaledNow >= due,
        Wait.Kind.Condition => ((Func<bool>)wait.subject!)(),
        Wait.Kind.Operation => !((IAwaitable)wait.subject!).keepWaiting,
        Wait.Kind.Routine => ((Routine)wait.subject!).isDone,
        _ => true,
    };

    internal void Step()
    {
        // Routines.RunAll also reaches routines that were started during its walk; this check
        // keeps their wait from ending in the frame in which it began. Only a wait for the end of
        // the frame may do so.
        if (isDone || (Time.frame == startFrame && !waitsForEndOfFrame)) return;
        bool isOver;
        try
        {
            isOver = IsOver();
        }
        catch (Exception error)
        {
            EngineLog.Exception(error, owner);
            Finish();
            return;
        }
        if (isOver) Advance();
    }

    private void Finish()
    {
        Stop();
        var next = waiter;
        waiter = null;
        if (next is { isDone: false }) next.Advance();
    }
}
