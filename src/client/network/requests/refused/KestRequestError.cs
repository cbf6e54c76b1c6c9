namespace KestNetworkSocketIO;

/// <summary>What an operation returns in place of a request that it doesn't send: it has ended before anyone waits for it.</summary>
public class KestRequestError : KestRequest
{
    public KestRequestError(string errMsg, int rspCode = RspCode.Unknown, int rspCodeApp = RspCode.Unknown)
    {
        this.errMsg = errMsg;
        this.rspCodeApp = rspCodeApp;
        End(RspState.Error, rspCode);
        var level = rspCode == RspCode.Succ ? KestLogLevel.Info : KestLogLevel.Warning;
        KestLog.Log(level, $"KestRequestError create: msg=[{errMsg}] rspCode=[{rspCode}], rspCodeApp=[{rspCodeApp}]");
    }

    public string errMsg { get; }

    public override KestRequest Start(string eventName, Json? dataReq) => Ignore("all act-ion is invalid (Start)");
    public override KestRequest StartNextFrame(string eventName, Json? dataReq) => Ignore("all action is invalid (StartNextFrame)");
    public override void OnRsp(Json? data) => Ignore("all action is invalid (OnRsp)");

    public override KestRequest AddRspSucc(Action<IKestRequest>? callback)
    {
        if (rspCode != RspCode.Succ) return this;
        Ignore("all action is invalid (AddRspSucc),but  succ-callback called right now");
        callback?.Invoke(this);
        return this;
    }

    public override KestRequest AddRspFail(Action<IKestRequest>? callback)
    {
        if (rspCode == RspCode.Succ) return this;
        callback?.Invoke(this);
        return Ignore("all action is invalid (AddRspFail),but  fail-callback called right now");
    }

    private KestRequestError Ignore(string what)
    {
        KestLog.Info2($"This is KestRequestError. {what}");
        return this;
    }
}
