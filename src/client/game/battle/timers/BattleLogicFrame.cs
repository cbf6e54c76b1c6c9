namespace Game;

/// <summary>Timers that count frames instead of seconds.</summary>
public class BattleLogicFrame : Component
{
    /// <summary>A logic frame has no length of its own: each drawn frame is one, whatever the nominal rate.</summary>
    public const float FrameTime = 0;

    public const int FramePerSecond = 20;

    private readonly TimerSlots timers = new();

    /// <summary>By rate: the delay that the next balanced timer gets.</summary>
    private readonly int[] autoBalanceCount = new int[100];

    public static BattleLogicFrame? instance { get; private set; }

    /// <summary>Frames and scaled seconds since it began.</summary>
    public long frame { get; private set; }

    public float timer { get; private set; }

    protected override void OnCreate() => instance = this;

    protected override void OnDestroy()
    {
        if (ReferenceEquals(instance, this)) instance = null;
    }

    protected override void OnStep()
    {
        timer += Time.step;
        frame++;
        timers.Advance(1, 1);
    }

    public static void Create(SceneObject? attachTo)
    {
        Clear();
        var host = attachTo != null ? attachTo : new SceneObject(nameof(BattleLogicFrame));
        host.Add<BattleLogicFrame>();
    }

    public static void Clear()
    {
        if (instance == null) return;
        instance.timers.Clear();
        Array.Clear(instance.autoBalanceCount);
    }

    public static int AddTimer(int rate, Action callBack) => AddTimer(null, rate, 0, callBack);
    public static int AddTimer(object? objId, int rate, Action callBack) => AddTimer(objId, rate, 0, callBack);
    public static int AddTimer(int rate, int ticks, Action callBack) => AddTimer(null, rate, ticks, callBack);

    public static int AddTimer(object? objId, int rate, int ticks, Action callBack) =>
        instance != null ? instance.timers.Add(objId, rate, ticks, callBack) : -1;

    public static int AddAutoBalanceTimer(int rate, Action callBack, int random) => AddAutoBalanceTimer(null, rate, callBack, random);

    /// <summary>Spreads the timers of one rate over the frames of their period.</summary>
    /// <param name="random">Above 1, only one timer in so many is balanced.</param>
    public static int AddAutoBalanceTimer(object? objId, int rate, Action callBack, int random)
    {
        if (instance == null) return -1;
        if (rate >= instance.autoBalanceCount.Length) return AddTimer(objId, rate, callBack);
        if (random > 1 && EngineRandom.Range(0, random) != 0) return AddTimer(objId, rate, callBack);
        ref var next = ref instance.autoBalanceCount[Math.Max(rate, 0)];
        var delay = next++;
        if (rate > 0) next %= rate;
        return instance.timers.Add(objId, rate, 0, callBack, delay: delay);
    }

    public static void RemoveTimer(int timerId)
    {
        if (instance != null) instance.timers.Remove(timerId);
    }

    public static void RemoveTimer(object? objId)
    {
        if (instance != null) instance.timers.Remove(objId);
    }
}
