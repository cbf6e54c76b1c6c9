namespace Game;

/// <summary>Timers in seconds that belong to a scene object.</summary>
public class KestTimer : Component
{
    private readonly TimerSlots timers = new();

    public int Add(bool scaleTime, float rate, Action callBack, string debugName) => _Add(scaleTime, null, rate, 0, callBack, debugName);
    public int Add(bool scaleTime, float rate, int ticks, Action callBack, string debugName) =>
        _Add(scaleTime, null, rate, ticks, callBack, debugName);
    public int Add(bool scaleTime, object? objId, float rate, Action callBack, string debugName) =>
        _Add(scaleTime, objId, rate, 0, callBack, debugName);

    public int Add(bool scaleTime, object? objId, float rate, int ticks, Action callBack, string debugName) =>
        _Add(scaleTime, objId, rate, ticks, callBack, debugName);

    /// <summary>Returns an id that is given again once the timer has ended.</summary>
    /// <param name="ticks">0 means without end.</param>
    public int _Add(bool scaleTime, object? objId, float rate, int ticks, Action callBack, string debugName) =>
        timers.Add(objId, rate, ticks, callBack, debugName, scaleTime);

    public void Remove(int timerId) => timers.Remove(timerId);

    /// <summary>Removes all timers of an owner.</summary>
    public void Remove(object? objId) => timers.Remove(objId);

    public string Debug(object? objId) => timers.Debug(objId);
    public void _Clear() => timers.Clear();

    protected override void OnStep() => timers.Advance(Time.step, Time.unscaledStep);
}
