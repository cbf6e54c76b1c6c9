namespace Game;

/// <summary>The server's clock, by which all rules with dates go. Times are local ones unless their names say otherwise.</summary>
public sealed partial class KestNetworkTime : Component
{
    private const int secondsPerDay = 86400;

    /// <summary>A gap of so many seconds between two frames means that the device's clock was set or the game stood still.</summary>
    private const float jumpSeconds = 10;

    /// <summary>The server tells when its own clock showed this, which gives its time zone.</summary>
    public static readonly DateTime zoneCheckTime = new(2020, 1, 2, 0, 0, 0, DateTimeKind.Local);

    private static KestNetworkTime? _instance;

    /// <summary>The device's time in the frame before.</summary>
    private static DateTime _timeCheck;

    static KestNetworkTime() => Engine.OnReset(() =>
    {
        Clear();
        EndSync();
        _instance = null;
        onHeart = null;
        disableVersionCheck = false;
        timeCheckMode = true;
        errorRspCode = RspCode.Unknown;
        timeDiff = serverZoneDiff = 0;
    });

    public static bool isTimeInit { get; private set; }
    public static bool isError { get; private set; }
    public static string errorMsg { get; private set; } = "";
    public static int errorRspCode { get; private set; } = RspCode.Unknown;

    /// <summary>Hears the answer to each heartbeat after the first.</summary>
    public static Action<IKestRequest>? onHeart { get; set; }

    /// <summary>The server isn't to refuse an outdated client now.</summary>
    public static bool disableVersionCheck { get; set; }

    /// <summary>Whether jumps of the device's clock are watched for.</summary>
    public static bool timeCheckMode { get; set; } = true;

    /// <summary>Seconds by which the local time zone is ahead of the server's.</summary>
    public static double serverZoneDiff { get; private set; }

    /// <summary>Seconds by which the server's clock was ahead of the device's at the login.</summary>
    public static double timeDiff { get; private set; }

    /// <summary>The time can be trusted. Where no game client was made, as in tools, the device's own is all there is.</summary>
    public static bool isStateOK => _instance == null || (isRunning && !inAbnormalSync);

    public static bool isStateError => isError;
    public static DateTime time => DeviceClock.now.AddSeconds(timeDiff);
    public static string timeTS => time.ToTimestamp();

    /// <summary>What a clock on the server's wall shows.</summary>
    public static DateTime serverTime => LocalTimeToServer(time);

    /// <summary>The second of the local day at which the server's day begins.</summary>
    public static double serverZoneDiffCircleRefresh => serverZoneDiff < 0 ? serverZoneDiff + secondsPerDay : serverZoneDiff;

    private static bool isRunning => isTimeInit && !isError;

    public static void Create(KestSocketIOClient ioClient, SceneObject? attachOn = null)
    {
        timeCheckMode = true;
        if (_instance != null) return;
        Clear();
        _instance = (attachOn.Living() ?? new SceneObject(nameof(KestNetworkTime))).Add<KestNetworkTime>();
        _instance.sceneObject.root.KeepAcrossScenes();
        _instance.ioClient = ioClient;
        _instance.RenewRequest();
    }

    public static void Init()
    {
        KestLog.MInfo(nameof(KestNetworkTime), "Init");
        onHeart = null;
    }

    /// <summary>Forgets that it was set, before a login.</summary>
    public static void Clear()
    {
        isTimeInit = isError = false;
        errorMsg = "";
        // A heartbeat that was out when the socket was freed never ends, and would hold back all later ones.
        _instance.Living()?.RenewRequest();
    }

    /// <summary>Asks the server again when the device's clock has moved by so many seconds since the last frame.</summary>
    public static void Check(float checkLimit)
    {
        if (_instance == null || !isRunning || !timeCheckMode) return;
        if (Math.Abs((DeviceClock.now - _timeCheck).TotalSeconds) >= checkLimit) _instance.StartUpdateTask(isUpdate: false);
    }

    /// <summary>Lets the next heartbeat come in the next frame.</summary>
    public static void SyncAtOnce()
    {
        if (_instance != null) _instance.lastUpdateTime = DeviceClock.now.AddHours(-1);
    }

    /// <summary>Runs a routine that outlives every scene.</summary>
    public static Routine RunRoutine(IEnumerator<Wait> routine) => _instance!.StartRoutine(routine);

    public static DateTime ServerTimeToLocal(DateTime time) => Shifted(time, serverZoneDiff);
    public static DateTime LocalTimeToServer(DateTime time) => Shifted(time, -serverZoneDiff);

    /// <summary>The local time of one that a table gives in the server's zone.</summary>
    public static DateTime ConfigTimeAdjust(DateTime time) => ServerTimeToLocal(time);

    /// <summary>The same for something daily; it never moves back into the day before.</summary>
    public static DateTime ConfigTimeAdjustCircleRefresh(DateTime time) => Shifted(time, serverZoneDiffCircleRefresh);

    protected override void OnStep()
    {
        if (!isRunning) return;
        Check(jumpSeconds);
        _timeCheck = DeviceClock.now;
        if (inSync) SendDueHeartbeat();
        else if (GameClient.isLoginOK && GameClient.isConnectionOK && isHeartbeatDue) StartUpdateTask(isUpdate: true);
    }

    protected override void OnApplicationPause(bool paused)
    {
        if (!timeCheckMode) return;
        if (paused && inSync)
        {
            KestLog.Info("KestNetworkTime: pause when inSync");
            pauseWhenSync = true;
        }
        if (!paused && isRunning && GameClient.isLoginOK && GameClient.isConnectionOK) StartUpdateTask(isUpdate: false);
    }

    private static DateTime Shifted(DateTime time, double seconds) => time.IsNoInitTime() ? time : time.AddSeconds(seconds);

    private static void SetError(int code)
    {
        isError = true;
        (errorRspCode, errorMsg) = (code, RspCode.GetMsg(code));
    }
}
