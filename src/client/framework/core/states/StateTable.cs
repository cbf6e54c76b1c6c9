namespace Game;

/// <summary>The states of a machine with their timers, and which one is current.</summary>
public abstract class StateTable<T, TState> where T : notnull where TState : TimedState<T>
{
    private protected readonly Dictionary<T, TState> m_StateDict = [];
    private protected T m_CurState = default!;

    public T curState => m_CurState;

    /// <summary>Seconds until the current state ends by itself.</summary>
    public float leftTime => m_StateDict[m_CurState].timeLeft;

    public float duration => m_StateDict[m_CurState].duration;

    /// <summary>Each stay in the state ends after the duration.</summary>
    public void SetStateAutoNext(T state, T nextStateAuto, float duration) =>
        Find(state)?.SetAutoNext(AutoNext.Always, nextStateAuto, duration);

    /// <summary>Only the next stay in the state ends after the duration.</summary>
    public void SetStateAutoNextOnce(T state, T nextStateAuto, float duration) =>
        Find(state)?.SetAutoNext(AutoNext.Once, nextStateAuto, duration);

    private protected TState? Find(T state) => m_StateDict.GetValueOrDefault(state);

    private protected bool IsCurrent(T state) => EqualityComparer<T>.Default.Equals(state, m_CurState);
}
