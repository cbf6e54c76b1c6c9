namespace Game;

/// <summary>The server's clock, by which all rules with dates go. Times are local ones unless their names say otherwise.</summary>
public sealed class KestNetworkTime : Component
{
    private const int secondsPerDay = 86400;

    /// <summary>A gap of so many seconds between two frames means that the device's clock was set or the game stood still.</summary>
    private const float jumpSeconds = 10;

    private const string heartEvent = "common.heart";
    private const int retries = 3;

    /// <summary>Seconds after which the first answer is too old to set a clock by, and by which a later one may differ from it.</summary>
    private const float tolerance = 10;

    /// <summary>Seconds after which a later answer that differs may just have been slow.</summary>
    private const float slowUpdate = 9;

    /// <summary>The server tells when its own clock showed this, which gives its time zone.</summary>
    public static readonly DateTime zoneCheckTime = new(2020, 1, 2, 0, 0, 0, DateTimeKind.Local);

    private static KestNetworkTime? _instance;

    /// <summary>The device's time in the frame before.</summary>
    private static DateTime _timeCheck;

    private static int allowNetworkFailCounter;
    private static int allowInitFailCounter;

    private KestSocketIOClient ioClient = null!;
    private KestRequest request = null!;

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

    /// <summary>A regular heartbeat is out.</summary>
    public static bool inUpdateSync { get; private set; }

    /// <summary>The clock is in doubt: a heartbeat is out for that reason, or will be as soon as it can.</summary>
    public static bool inAbnormalSync { get; private set; }

    /// <summary>The game was hidden while a heartbeat was out.</summary>
    public static bool pauseWhenSync { get; private set; }

    public DateTime lastUpdateTime { get; private set; }
    public DateTime lastNetworkTimeFromPacket { get; private set; }

    /// <summary>The server's last time, less the way that it had come.</summary>
    public DateTime lastNetworkTimeAdjust { get; private set; }

    /// <summary>The time can be trusted. Where no game client was made, as in tools, the device's own is all there is.</summary>
    public static bool isStateOK => _instance == null || (isRunning && !inAbnormalSync);

    public static bool isStateError => isError;
    public static bool inSync => inUpdateSync || inAbnormalSync;
    public static RspState requestState => _instance == null ? RspState.NoStart : _instance.request.rspState;
    public static DateTime time => DeviceClock.now.AddSeconds(timeDiff);
    public static string timeTS => time.ToTimestamp();

    /// <summary>What a clock on the server's wall shows.</summary>
    public static DateTime serverTime => LocalTimeToServer(time);

    /// <summary>The second of the local day at which the server's day begins.</summary>
    public static double serverZoneDiffCircleRefresh => serverZoneDiff < 0 ? serverZoneDiff + secondsPerDay : serverZoneDiff;

    private static bool isRunning => isTimeInit && !isError;

    private bool isHeartbeatDue => (DeviceClock.now - lastUpdateTime).TotalSeconds >= ConfigSystem._.NetworkTimeUpdateCircle;
    private int delay => Math.Max(ioClient.ping, 0);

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

    /// <summary>The first heartbeat, as a task of the login.</summary>
    public static ILoadTask InitTask()
    {
        allowInitFailCounter = 0;
        return new LoadTaskRequestReliable(_instance!.ioClient, heartEvent, GetInitReq, _instance.OnInitRsp, OnInitRspFail);
    }

    public static Json GetReq()
    {
        var body = GameClient.GenReqJson();
        ClientIdentity.AddApplication(body);
        if (KestURConfig.devMode || disableVersionCheck) body.Add("noCheckVersion", true);
        if (KestURConfig.devMode) return body;
        body.Add("md5", GameClient.urListMD5);
        body.Add("urdataTime", GameClient.urdataTime);
        return body;
    }

    /// <param name="isUpdate">A regular heartbeat; otherwise one for a clock in doubt.</param>
    public void StartUpdateTask(bool isUpdate)
    {
        if (!isUpdate) inAbnormalSync = true;
        else if (!inSync) inUpdateSync = true;
        SendDueHeartbeat();
    }

    private static Json GetInitReq()
    {
        var body = GetReq();
        body.Add("init", true);
        return body;
    }

    private static void EndSync() => inUpdateSync = inAbnormalSync = pauseWhenSync = false;

    private void RenewRequest() => request = new KestRequest(ioClient).AddRspSucc(OnUpdateRsp).AddRspFail(OnRspFail);

    /// <summary>Also during a login, which can't end while the clock is in doubt.</summary>
    private void SendDueHeartbeat()
    {
        var canSend = isRunning && GameClient.isLoginBegun && GameClient.isConnectionOK && QXWorldData.user.isLogined;
        if (!canSend || request.rspState == RspState.Waiting) return;
        request.Start(heartEvent, GetReq());
        lastUpdateTime = DeviceClock.now;
    }

    /// <returns>Whether to ask again.</returns>
    private bool OnInitRsp(IKestRequest answered)
    {
        TakeAnswer(answered);
        try
        {
            timeDiff = ReadClock(answered);
        }
        catch (FormatException error)
        {
            KestLog.Error($"KestNetworkTime.OnInitRsp: parse data fail:{error.Message}", error.StackTrace);
            GameClient.SetRspDataParseError("NetworkTime", answered, error.Message, error.StackTrace);
            FailInit(RspCode.RspDataParseError);
            onHeart?.Invoke(answered);
            return false;
        }
        var values = Describe(answered, $"\n timeReq={answered.timeReq}");
        if (SecondsSince(answered) > tolerance) return OnSlowInit(values);
        _timeCheck = lastUpdateTime = DeviceClock.now;
        KestLog.Debug2($"KestNetworkTime: initRsp: {values}\n serverZoneDiff={serverZoneDiff}");
        isTimeInit = true;
        isError = false;
        return false;
    }

    private static bool OnSlowInit(string values)
    {
        if (++allowInitFailCounter <= retries)
        {
            KestLog.Warning($"KestNetworkTime: initRsp: a long time for the request, try again{values}");
            return true;
        }
        KestLog.Error($"KestNetworkTime: initRsp: a long time for the request for too many time{values}");
        GameClient.SetServerRspError(RspCode.TimeCheckFail, "time init check fail");
        FailInit(RspCode.TimeCheckFail);
        return false;
    }

    private static void FailInit(int code)
    {
        isTimeInit = false;
        SetError(code);
    }

    private static bool OnInitRspFail(IKestRequest failed)
    {
        if (failed.rspCode > 0 || ++allowInitFailCounter > retries) return false;
        KestLog.Warning2($"KestNetworkTime: OnInitRspFail: req fail,try again, rspCode={failed.rspCode}");
        return true;
    }

    private void OnUpdateRsp(IKestRequest answered)
    {
        var wasPaused = timeCheckMode && pauseWhenSync;
        TakeAnswer(answered);
        try
        {
            var newTimeDiff = ReadClock(answered);
            var values = $"{Describe(answered)}\n newTimeDiff={newTimeDiff}";
            if (wasPaused)
            {
                SyncAgain($"pause when sync, resync again!{values}");
                return;
            }
            CheckDrift(answered, newTimeDiff, values);
        }
        catch (FormatException error)
        {
            KestLog.Error($"KestNetworkTime.OnUpdateRsp: parse data fail:{error.Message}", error.StackTrace);
        }
        onHeart?.Invoke(answered);
    }

    /// <summary>Asks again when an answer differs from the clock but was too slow to be trusted.</summary>
    private void CheckDrift(IKestRequest answered, double newTimeDiff, string values)
    {
        var differs = timeCheckMode && Math.Abs(newTimeDiff - timeDiff) > tolerance;
        if (differs && SecondsSince(answered) > slowUpdate)
        {
            var times = $"\n reqTime={answered.timeReq}\n rspTime={answered.timeRsp}";
            SyncAgain($"clientTime is changed: maybe a long time for the request ! {values}{times}");
        }
        else KestLog.Debug2($"KestNetworkTime: updateRsp:{Describe(answered)}");
    }

    private void SyncAgain(string reason)
    {
        KestLog.Warning2($"KestNetworkTime.OnUpdateRsp: {reason}");
        StartUpdateTask(isUpdate: false);
    }

    private void OnRspFail(IKestRequest failed)
    {
        KestLog.Info("KestNetworkTime: onRspFail");
        EndSync();
        if (allowNetworkFailCounter++ > retries || failed.rspCode > 0) SetError(failed.rspCode);
        else StartUpdateTask(isUpdate: false);
    }

    /// <summary>What holds for any answer, whether its times can be read or not.</summary>
    private static void TakeAnswer(IKestRequest answered)
    {
        EndSync();
        allowNetworkFailCounter = 0;
        if (answered.dataRsp?["gameTodayMinute"] is { } minutes) SimpleAntiAddictionTool.GameTimeCheck(minutes.number);
    }

    /// <summary>Takes over the server's time zone.</summary>
    /// <returns>Seconds by which its clock is ahead.</returns>
    private double ReadClock(IKestRequest answered)
    {
        var serverNow = ReadTime(answered.dataRsp!, "time");
        serverZoneDiff = (ReadTime(answered.dataRsp!, nameof(zoneCheckTime)) - zoneCheckTime).TotalSeconds;
        lastNetworkTimeFromPacket = serverNow;
        lastNetworkTimeAdjust = serverNow.AddMilliseconds(-delay);
        return (lastNetworkTimeAdjust - answered.timeReq).TotalSeconds;
    }

    private static DateTime ReadTime(Json answer, string name)
    {
        var read = KestDateTime.TimestampToDateTime(answer.Text(name));
        return read.IsNoInitTime() ? throw new FormatException($"\"{name}\" is no timestamp") : read;
    }

    private static double SecondsSince(IKestRequest sent) => (DeviceClock.now - sent.timeReq).TotalSeconds;

    private string Describe(IKestRequest answered, string more = "") =>
        $"\n ping={delay}\n realNetworkTimeFromPacket={lastNetworkTimeFromPacket}\n realNetworkTimeAdjust={lastNetworkTimeAdjust}"
        + $"\n costTime(ms)={SecondsSince(answered) * 1000:0}\n localNow={DeviceClock.now}{more}\n TimeDiff={timeDiff}\n time={time}";
}
