namespace KestNetworkSocketIO;

/// <summary>An event for the game's server, and its acknowledgement.</summary>
/// <param name="ioClient">Without one, the main socket client sends it.</param>
public class KestRequest(KestSocketIOClient? ioClient) : KestRequestBase
{
    public KestRequest() : this(null)
    {
    }

    protected KestSocketIOClient? client => ioClient.Living() ?? KestSocketIOClient.main;

    /// <summary>Bodies can be long, so their texts are only made when somebody reads them.</summary>
    private static bool logsBodies => KestLog.level <= KestLogLevel.Debug2;

    /// <summary>Makes it ready for another use.</summary>
    public virtual KestRequest Init()
    {
        giveUp = false;
        onRspSucc = onRspFail = null;
        eventName = "";
        dataReq = null;
        End(RspState.NoStart, RspCode.Unknown);
        return this;
    }

    public virtual KestRequest Start(string eventName, Json? dataReq)
    {
        Prepare(eventName, dataReq);
        if (!Emit()) End(RspState.Error, RspCode.NoConnection);
        return this;
    }

    public virtual KestRequest StartNextFrame(string eventName, Json? dataReq)
    {
        Prepare(eventName, dataReq);
        if (client.Living()?.RequireNextFrame(eventName, dataReq, OnRsp) != true) End(RspState.Error, RspCode.NoConnection);
        return this;
    }

    public override KestRequest AllowError(bool yes = true) => (KestRequest)base.AllowError(yes);
    public override KestRequest AddRspSucc(Action<IKestRequest>? callback) => (KestRequest)base.AddRspSucc(callback);
    public override KestRequest AddRspFail(Action<IKestRequest>? callback) => (KestRequest)base.AddRspFail(callback);

    /// <param name="data">The arguments of the acknowledgement; null when none came.</param>
    public virtual void OnRsp(Json? data)
    {
        timeRsp = DeviceClock.now;
        if (giveUp) KestLog.Info2("rsp: is already giveUp, drop data");
        else if (rspState == RspState.Error) FailUnanswered(rspCode, "rspState ==Error, send error");
        else if (data is not { count: > 0 }) FailUnanswered(RspCode.RspTimeout, "data == null, maybe timeout");
        else
        {
            if (logsBodies) KestLog.Debug2($"rsp: [{elapsedMilliseconds}ms] :{Secrets.Mask(data[0])}");
            TakeAnswer(data[0]);
        }
    }

    public override string ToString() =>
        $"KestRequest:ev={eventName}|req={Secrets.Mask(dataReq)}|rsp={Secrets.Mask(dataRsp)}|"
        + $"rspCode={rspCode}|rspState={rspState}|giveUp={giveUp}"
        + (remark == "" ? "" : $"|remark={remark}");

    /// <summary>From now on it waits for the answer to this body.</summary>
    /// <param name="logHead">What stands before the body in the log, if not the usual.</param>
    protected void BeginWaiting(Json? body, string? logHead = null, KestLogLevel level = KestLogLevel.Debug2)
    {
        End(RspState.Waiting, RspCode.Unknown);
        timeReq = DeviceClock.now;
        dataReq = body;
        if (level == KestLogLevel.Debug2 && !logsBodies) return;
        logHead ??= $"req: {eventName}";
        KestLog.Log(level, $"{logHead}:{Secrets.Mask(body)}");
    }

    /// <returns>False without a connection; the answer then is that there is none, a frame later.</returns>
    protected bool Emit() => client.Living()?.Require(eventName, dataReq, OnRsp) == true;

    private void Prepare(string eventName, Json? body)
    {
        giveUp = false;
        rspCodeApp = RspCode.Unknown;
        this.eventName = eventName;
        BeginWaiting(body);
    }

    private void FailUnanswered(int code, string reason)
    {
        KestLog.Info($"rsp: [{elapsedMilliseconds}ms] : {reason}");
        dataRsp = null;
        Fail(RspState.Error, code);
    }
}
