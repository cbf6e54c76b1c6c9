/*
 * Keeps timers that run in scaled or unscaled time, as the caller chooses for each. The Add
 * overloads hold no logic: they fill in a null owner or 0 ticks where these are left out and pass
 * all to _Add, so a change to adding belongs there.
 */
namespace Game;

/// <summary>Timers in seconds, each in a slot whose number is its id; ids are used again.</summary>
public class KestTimer : Component
{
    public int Add(bool scaleTime, float rate, Action callBack, string debugName) => _Add(scaleTime, null, rate, 0, callBack, debugName);
    public int Add(bool scaleTime, float rate, int ticks, Action callBack, string debugName) => _Add(scaleTime, null, rate, ticks, callBack, debugName);
    public int Add(bool scaleTime, object? objId, float rate, Action callBack, string debugName) => _Add(scaleTime, objId, rate, 0, callBack, debugName);

    public int Add(bool scaleTime, object? objId, float rate, int ticks, Action callBack, string debugName) =>
        _Add(scaleTime, objId, rate, ticks, callBack, debugName);

    public int _Add(bool scaleTime, object? objId, float rate, int ticks, Action callBack, string debugName) => throw new NotImplementedException();
    /// <summary>
    /// As ids are used again, forget an id once its timer is gone, or it may name somebody else's
    /// timer.
    /// </summary>
    public void Remove(int timerId) => throw new NotImplementedException();

    /// <summary>Removes all timers of an owner.</summary>
    public void Remove(object? objId) => throw new NotImplementedException();

    public string Debug(object? objId) => throw new NotImplementedException();
    public void _Clear() => throw new NotImplementedException();
}
