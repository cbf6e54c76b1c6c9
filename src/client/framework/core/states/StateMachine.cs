namespace Game;

/// <summary>The state machine of skills: it runs on the game's clock and can let a timer run down without acting.</summary>
public class StateMachine<T, E> : StateTable<T, StateMachine<T, E>.StateInfo> where T : notnull where E : notnull
{
    /// <summary>Names the state that should be current.</summary>
    public delegate T StateFuncDelegate();

    /// <summary>Told on entering a state; without an event the last argument is empty.</summary>
    public delegate void StateTriggerDelegate(T stateLeave, T stateEnter, E? triggerEvent);

    /// <summary>What one state does.</summary>
    public sealed class StateInfo(StateFuncDelegate? onState, StateTriggerDelegate? enterState) : TimedState<T>
    {
        internal readonly StateFuncDelegate? onState = onState;
        internal readonly StateTriggerDelegate? enterState = enterState;
        internal readonly Dictionary<E, (T nextState, StateTriggerDelegate? eventTrigger)> events = [];
    }

    /// <summary>Makes a state current without calling anything.</summary>
    public T initState { set => m_CurState = value; }

    public void SetInitState(T state) => m_CurState = state;

    /// <summary>Sets the first state, with a timer of which a part has passed.</summary>
    public void SetInitState(T state, float leftTime)
    {
        m_CurState = state;
        var info = m_StateDict[state];
        if (leftTime > 0 && info.isTimed) info.timeLeft = leftTime;
    }

    /// <summary>Switches to another state and fills all timers; with the trigger the state is told that it is entered.</summary>
    public void ResetCurState(T s, bool trigger = false)
    {
        if (IsCurrent(s)) return;
        if (trigger) m_StateDict[s].enterState?.Invoke(m_CurState, s, default);
        foreach (var info in m_StateDict.Values) info.Restart();
        m_CurState = s;
    }

    public void AddState(T state, StateFuncDelegate? func = null, StateTriggerDelegate? enterFunc = null) =>
        m_StateDict.Add(state, new(func, enterFunc));

    public void AddEvent(T state, E e, T nextState, StateTriggerDelegate? trigger = null) =>
        Find(state)?.events.Add(e, (nextState, trigger));

    public void RemoveEvent(T state, E e) => Find(state)?.events.Remove(e);

    /// <summary>Follows an event of the current state; false when it has no such event.</summary>
    public bool TriggerEvent(E e)
    {
        var info = m_StateDict[m_CurState];
        if (!info.events.TryGetValue(e, out var way)) return false;
        Go(info, way.nextState, e, way.eventTrigger);
        return true;
    }

    /// <summary>Runs one frame of the game's clock.</summary>
    public void OnUpdate()
    {
        var info = m_StateDict[m_CurState];
        var isOver = info.isTimed && info.timeLeft <= 0;
        var wanted = isOver || info.onState is null ? m_CurState : info.onState();
        if (isOver || info.RunTimer(Time.step)) Go(info, info.nextState);
        else if (!IsCurrent(wanted)) Go(info, wanted);
    }

    /// <summary>Only lets the timer of this state run down; what follows waits for the next normal step.</summary>
    public void OnUpdateFreezeAction(T targetState)
    {
        if (!IsCurrent(targetState)) return;
        var info = m_StateDict[m_CurState];
        if (info.RunTimer(Time.step)) info.timeLeft = 0;
    }

    private void Go(StateInfo from, T next, E? e = default, StateTriggerDelegate? trigger = null)
    {
        var left = m_CurState;
        from.Leave();
        trigger?.Invoke(left, next, e);
        m_StateDict[next].enterState?.Invoke(left, next, e);
        m_CurState = next;
    }
}

/// <summary>A state machine whose events are named by texts.</summary>
public class StateMachine<T> : StateMachine<T, string> where T : notnull;
