/*
 * Gives static access to one shared KestTimer for the battle. OnCreate puts the component into
 * instance, and the shorter AddTimer overloads fill in a null owner or 0 ticks and end in the one
 * with five arguments, which passes the call to instance. Until a component has been created there
 * is nothing to hold a timer, so adding one returns -1 and the callback is dropped.
 */
namespace Game;

/// <summary>The timers of the battle; they run on real time, whatever the play speed.</summary>
public class BattleTimer : KestTimer
{
    /// <summary>
    /// Passed as scaleTime with each timer added here, so callers can't choose scaled time through
    /// these methods.
    /// </summary>
    public const bool TimeScale = false;

    public static BattleTimer? instance { get; private set; }

    protected override void OnCreate() => instance = this;

    public static void Create(SceneObject? attachTo) => throw new NotImplementedException();
    public static void Clear() => throw new NotImplementedException();
    public static int AddTimer(float rate, Action callBack, string debugName) => AddTimer(null, rate, 0, callBack, debugName);
    public static int AddTimer(float rate, int ticks, Action callBack, string debugName) => AddTimer(null, rate, ticks, callBack, debugName);
    public static int AddTimer(object? objId, float rate, Action callBack, string debugName) => AddTimer(objId, rate, 0, callBack, debugName);

    /// <summary>-1 without a battle.</summary>
    public static int AddTimer(object? objId, float rate, int ticks, Action callBack, string debugName) =>
        instance != null ? instance.Add(TimeScale, objId, rate, ticks, callBack, debugName) : -1;

    public static void RemoveTimer(int timerId) => throw new NotImplementedException();
    public static void RemoveTimer(object? objId) => throw new NotImplementedException();
    public static string DebugTimer(object? objId) => throw new NotImplementedException();
}
