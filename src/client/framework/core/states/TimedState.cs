namespace Game;

/// <summary>The timer of a state, which can lead to a next state by itself.</summary>
public abstract class TimedState<T>
{
    public AutoNext autoNextByTime { get; private set; }
    public float duration { get; private set; }
    public float timeLeft { get; internal set; }
    public T nextState { get; private set; } = default!;

    internal bool isTimed => autoNextByTime != AutoNext.No;

    internal void SetAutoNext(AutoNext mode, T next, float seconds)
    {
        autoNextByTime = mode;
        nextState = next;
        duration = seconds;
        timeLeft = seconds;
    }

    internal void StopAutoNext()
    {
        autoNextByTime = AutoNext.No;
        duration = 0;
        timeLeft = 0;
    }

    /// <summary>Fills the timer and ends a setting for one visit, but keeps its duration.</summary>
    internal void Restart()
    {
        timeLeft = duration;
        if (autoNextByTime == AutoNext.Once) autoNextByTime = AutoNext.No;
    }

    /// <summary>The state is left: the timer is full for the next visit, a setting for one visit is gone.</summary>
    internal virtual void Leave()
    {
        if (autoNextByTime == AutoNext.Once) StopAutoNext();
        else timeLeft = duration;
    }

    /// <summary>Lets time pass; true when the state's time is over.</summary>
    internal bool RunTimer(float seconds) => isTimed && (timeLeft -= seconds) <= 0;
}
