/*
 * Gives battle code static access to one current KestTimer, held in instance. Create must come
 * first: until then adding returns -1, and removing or clearing does nothing.
 */
namespace Game;

/// <summary>The timers of the battle; they run on real time, whatever the play speed.</summary>
public class BattleTimer : KestTimer
{
    public const bool TimeScale = false;

    public static BattleTimer? instance { get; private set; }

    protected override void OnCreate() => instance = this;

    public static void Create(SceneObject? attachTo)
    {
        // Must run before the new component takes over instance, since the old timers can't be
        // reached from here afterwards.
        Clear();
        var host = attachTo != null ? attachTo : new SceneObject(nameof(BattleTimer));
        host.Add<BattleTimer>();
    }

    public static void Clear()
    {
        if (instance != null) instance._Clear();
    }

    public static int AddTimer(float rate, Action callBack, string debugName) => AddTimer(null, rate, 0, callBack, debugName);
    public static int AddTimer(float rate, int ticks, Action callBack, string debugName) =>
        AddTimer(null, rate, ticks, callBack, debugName);
    public static int AddTimer(object? objId, float rate, Action callBack, string debugName) =>
        AddTimer(objId, rate, 0, callBack, debugName);

    /// <summary>-1 without a battle.</summary>
    public static int AddTimer(object? objId, float rate, int ticks, Action callBack, string debugName) =>
        instance != null ? instance._Add(TimeScale, objId, rate, ticks, callBack, debugName) : -1;

    public static void RemoveTimer(int timerId)
    {
        // Slots are used again, so an id kept after its timer has ended may remove somebody else's
        // timer; -1 is ignored.
        if (instance != null) instance.Remove(timerId);
    }

    public static void RemoveTimer(object? objId)
    {
        // A null owner removes nothing; timers added without an owner go by id or by Clear.
        if (instance != null) instance.Remove(objId);
    }

    public static string DebugTimer(object? objId) => instance != null ? instance.Debug(objId) : "no-instance";
}
