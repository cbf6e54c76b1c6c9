namespace Game;

/// <summary>A state machine that is fed with time; its states can hand data to the next one.</summary>
public class KestStateMachine<T, E> : StateTable<T, KestStateMachine<T, E>.StateInfo> where T : notnull where E : notnull
{
    /// <summary>Names the state that should be current.</summary>
    public delegate T StateFuncDelegate(float deltaTime);

    /// <summary>A step of a state that gets the data it was entered with and its own data, and gives data to the next state.</summary>
    public delegate T StateFuncDelegate2(float deltaTime, int runCount, object? enterData, ref object? envData, out object? newEnterData);

    /// <summary>Told that a state is entered or left, or that an event has led to another one.</summary>
    public delegate void StateTriggerDelegate();

    /// <summary>Told of a transition; without an event the third argument is empty.</summary>
    public delegate void StateTriggerDelegate2(T stateLeave, T stateEnter, E? triggerEvent, object? enterData);

    /// <summary>A callback in one of its two forms.</summary>
    internal readonly record struct Trigger(StateTriggerDelegate? plain, StateTriggerDelegate2? extended)
    {
        internal void Call(T leave, T enter, E? e, object? data)
        {
            if (plain is not null) plain();
            else extended?.Invoke(leave, enter, e, data);
        }
    }

    /// <summary>What one state does and holds.</summary>
    public sealed class StateInfo : TimedState<T>
    {
        internal readonly Dictionary<E, (T nextState, Trigger trigger)> events = [];
        internal StateFuncDelegate? onState;
        internal StateFuncDelegate2? onState2;
        internal Trigger enterState;
        internal Trigger leaveState;
        internal object? envData;
        internal object? enterData;
        internal int runCount;

        internal override void Leave()
        {
            base.Leave();
            runCount = 0;
            enterData = null;
        }

        internal void Enter(object? data)
        {
            runCount = 0;
            enterData = data;
            timeLeft = duration;
        }
    }

    /// <summary>Makes a state current as <see cref="Reset"/> does.</summary>
    public T initState { set => Reset(value); }

    /// <summary>Puts all states back to their beginning and makes one current, without calling anything.</summary>
    public void Reset(T s, object? enterData = null)
    {
        foreach (var info in m_StateDict.Values) info.Leave();
        if (Find(s) is { } first) first.enterData = enterData;
        m_CurState = s;
    }

    public void AddState(T state, StateFuncDelegate? func = null, StateTriggerDelegate? enterFunc = null,
        StateTriggerDelegate? leaveFunc = null) =>
        m_StateDict.Add(state, new() { onState = func, enterState = new(enterFunc, null), leaveState = new(leaveFunc, null) });

    /// <summary>Adds a state whose callbacks see the transition and its data.</summary>
    public void AddState(
        T state, object? envData, StateFuncDelegate2? func = null, StateTriggerDelegate2? enterFunc = null,
        StateTriggerDelegate2? leaveFunc = null) =>
        m_StateDict.Add(state, new()
        {
            envData = envData,
            onState2 = func,
            enterState = new(null, enterFunc),
            leaveState = new(null, leaveFunc)
        });

    public void SetStateAutoNextDisable(T state) => Find(state)?.StopAutoNext();

    public void AddEvent(T state, E e, T nextState, StateTriggerDelegate? trigger = null) =>
        Find(state)?.events.Add(e, (nextState, new(trigger, null)));

    public void AddEvent(T state, E e, T nextState, StateTriggerDelegate2 trigger) =>
        Find(state)?.events.Add(e, (nextState, new(null, trigger)));

    public void RemoveEvent(T state, E e) => Find(state)?.events.Remove(e);

    /// <summary>Follows an event of the current state; false when it has no such event.</summary>
    public bool TriggerEvent(E e, object? enterData = null)
    {
        var info = m_StateDict[m_CurState];
        if (!info.events.TryGetValue(e, out var way)) return false;
        Go(info, way.nextState, e, enterData, way.trigger);
        return true;
    }

    public void OnUpdate(float deltaTime) => Update(deltaTime);

    /// <summary>Runs the current state for this long; the end of its time goes before the state that it asks for.</summary>
    public void Update(float deltaTime)
    {
        var info = m_StateDict[m_CurState];
        var wanted = Run(info, deltaTime, out var newEnterData);
        if (info.RunTimer(deltaTime)) Go(info, info.nextState, default, newEnterData);
        else if (wanted is null) throw new InvalidOperationException($"the state {m_CurState} names no next state");
        else if (!IsCurrent(wanted)) Go(info, wanted, default, newEnterData);
    }

    private T Run(StateInfo info, float deltaTime, out object? newEnterData)
    {
        newEnterData = null;
        if (info.onState is { } plain) return plain(deltaTime);
        return info.onState2 is { } extended
            ? extended(deltaTime, info.runCount++, info.enterData, ref info.envData, out newEnterData)
            : m_CurState;
    }

    private void Go(StateInfo from, T next, E? e, object? data, Trigger trigger = default)
    {
        var left = m_CurState;
        from.Leave();
        from.leaveState.Call(left, next, e, data);
        trigger.Call(left, next, e, data);
        var to = m_StateDict[next];
        to.enterState.Call(left, next, e, data);
        to.Enter(data);
        m_CurState = next;
    }
}

/// <summary>A state machine whose events are named by texts.</summary>
public class KestStateMachine<T> : KestStateMachine<T, string> where T : notnull;
