/*
 * Keeps a static clock that is set by a web service and moved on by unscaled frame time between
 * answers. Init creates the component that drives it, if there is none, and starts a request.
 * FetchTime stores the answer or, through Retry, leaves a flag; OnStep then counts down to the
 * next attempt or, with no retry pending, to the next regular request. All state but the address
 * and the resync timer is static, so callers read it without the instance.
 */
namespace Game;

/// <summary>A clock that follows an outside time service and not the device.</summary>
public class KestNetworkTime_ExtenServer : Component
{
    private const float retrySeconds = 3;
    private const int longestWait = 10;

    private static KestNetworkTime_ExtenServer? _instance;

    /// <summary>The address of the service, else "Time.URL" of the settings; it answers {"data":{"t":"milliseconds since 1970"}}.</summary>
    [Authored] public string timeURL = "";

    /// <summary>
    /// Starts at 0, so the first step that counts it down already fills it with a whole period.
    /// </summary>
    private float _autoResyncTimer;

    /// <summary>How far the clock can be trusted.</summary>
    public enum Status { NoInit = 0, Unknown = 1, Valid = 2, InResync = 3, Error = 4 }

    /// <summary>
    /// Puts the static state back on an engine reset, as it would otherwise outlive the run; the
    /// values repeat the initial ones of the properties.
    /// </summary>
    static KestNetworkTime_ExtenServer() => Engine.OnReset(() =>
    {
        _instance = null;
        status = Status.NoInit;
        tryCount = 10;
        retry = false;
        retryDelay = 0;
        autoResyncTime = 180;
        networkTime = time = default;
    });

    public static DateTime NO_INIT_DATETIME => KestDateTime.NO_INIT_DATETIME;

    public static Status status { get; private set; }
    public static bool isStateOK => status is Status.Valid or Status.InResync;

    /// <summary>What the service last said.</summary>
    public static DateTime networkTime { get; private set; }

    /// <summary>The present time.</summary>
    public static DateTime time { get; private set; }

    /// <summary>How often a failed request is tried again.</summary>
    public static int tryCount { get; private set; } = 10;

    public static bool retry { get; private set; }
    public static float retryDelay { get; private set; }

    /// <summary>Seconds between two requests.</summary>
    public static float autoResyncTime { get; set; } = 180;

    /// <summary>Makes the clock, if there is none, and asks the service.</summary>
    public static void Init()
    {
        if (_instance == null)
        {
            _instance = new SceneObject("KestNetworkTime").Add<KestNetworkTime_ExtenServer>();
            _instance.sceneObject.KeepAcrossScenes();
            status = Status.NoInit;
        }
        // Also runs when the clock exists, which is why SyncTime can simply call Init.
        _instance.Fetch();
    }

    public static void SyncTime() => Init();

    /// <summary>
    /// Compares the year alone, so any time in 1888 counts as not set.
    /// </summary>
    public static bool IsNoInitTime(DateTime time) => time.Year == NO_INIT_DATETIME.Year;

    /// <summary>Reads "year-month-day hour:minute:second".</summary>
    public static DateTime SplitTime(string dateTime)
    {
        var numbers = Array.ConvertAll(dateTime.Split('-', ' ', ':'), Numbers.ParseInt);
        // Fewer than six numbers throw; further ones are ignored.
        if (numbers is not [var year, var month, var day, var hour, var minute, var second, ..])
            throw new FormatException($"not a time: {dateTime}");
        return new DateTime(year, month, day, hour, minute, second);
    }

    protected override void OnCreate()
    {
        // An address set on the component wins over the settings.
        if (timeURL != "") return;
        var settings = new KestINIFile();
        settings.LoadResource("Data/Net/Server");
        timeURL = settings.Get("Time.URL");
    }

    private void Fetch() => StartRoutine(FetchTime());

    private IEnumerator<Wait> FetchTime()
    {
        if (status == Status.NoInit) status = Status.Unknown;
        // InResync still counts as OK, so the clock keeps running while the answer is awaited.
        if (status == Status.Valid) status = Status.InResync;
        using var request = new WebRequest(timeURL) { timeout = longestWait };
        yield return Wait.For(request.Send());
        if (request.isError || request.text == "") Retry("NetworkTime Get Fail");
        else if (Read(request.text) is not { } now) Retry($"NetworkTime parse data error:{request.text}");
        else
        {
            networkTime = now;
            time = now;
            status = Status.Valid;
        }
    }

    /// <summary>
    /// A text that is no number or is out of range comes back as the unset time, which becomes null
    /// here and so leads to a retry.
    /// </summary>
    private static DateTime? Read(string answer) =>
        KestDateTime.TimestampToDateTime(Json.Parse(answer)["data"]?["t"]?.text) is var now && !KestDateTime.IsNoInitTime(now) ? now : null;

    private static void Retry(string message)
    {
        (retry, retryDelay) = (true, retrySeconds);
        EngineLog.Info(message);
    }

    protected override void OnStep()
    {
        if (status == Status.Error) return;
        // The resync timer stands still while a retry is pending.
        if (retry) CountRetry();
        else CountResync();
        if (isStateOK) time = time.AddSeconds(Time.unscaledStep);
    }

    private void CountRetry()
    {
        retryDelay -= Time.unscaledStep;
        // Exactly 0 still waits: with 3 seconds and steps of 0.5 the sixth step reaches 0 and the
        // seventh sends the request.
        if (retryDelay >= 0) return;
        if (--tryCount < 0) status = Status.Error;
        (retry, retryDelay) = (false, retrySeconds);
        Fetch();
    }

    private void CountResync()
    {
        _autoResyncTimer -= Time.unscaledStep;
        if (_autoResyncTimer > 0) return;
        // Adding instead of setting carries the overshoot along: from -0.5 a period of 180 leaves
        // 179.5.
        _autoResyncTimer += autoResyncTime;
        if (status == Status.Valid) Fetch();
    }

    protected override void OnApplicationPause(bool paused)
    {
        // The clock grows only in OnStep, so time that passed without steps is made up by asking
        // the service again.
        if (!paused) Fetch();
    }
}
