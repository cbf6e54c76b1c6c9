namespace KestNetwork;

/// <summary>The state, the codes and the callbacks that requests have whichever way they travel.</summary>
public abstract class KestRequestBase : IKestRequest
{
    public string eventName { get; protected set; } = "";
    public Json? dataReq { get; protected set; }
    public Json? dataRsp { get; protected set; }
    public Action<IKestRequest>? onRspSucc { get; protected set; }
    public Action<IKestRequest>? onRspFail { get; protected set; }
    public int rspCode { get; protected set; } = RspCode.Unknown;
    public int rspCodeApp { get; protected set; }
    public RspState rspState { get; protected set; } = RspState.NoStart;
    public bool giveUp { get; protected set; }
    public DateTime timeReq { get; protected set; }
    public DateTime timeRsp { get; protected set; }
    public string remark { get; protected set; } = "";
    public bool allowError { get; set; }

    public bool isRsp => !isWaitingOrNoStart;
    public bool isRspOK => rspState == RspState.RspSucc;
    public bool isRspFailOrError => rspState is RspState.RspFail or RspState.Error;
    public bool isError => rspState == RspState.Error;
    public bool isWaitingOrNoStart => rspState is RspState.Waiting or RspState.NoStart;
    public bool keepWaiting => !isRsp;

    /// <summary>From sending to the answer.</summary>
    protected long elapsedMilliseconds => (long)Math.Round((timeRsp - timeReq).TotalMilliseconds);

    public virtual void SetError(int rspCode, string remark)
    {
        this.remark = remark;
        End(RspState.Error, rspCode);
    }

    public virtual IKestRequest AllowError(bool yes = true)
    {
        allowError = yes;
        return this;
    }

    public virtual IKestRequest GiveUp()
    {
        if (rspState == RspState.Waiting) Abandon();
        return this;
    }

    public virtual IKestRequest AddRspSucc(Action<IKestRequest>? callback)
    {
        onRspSucc += callback;
        return this;
    }

    public virtual IKestRequest AddRspFail(Action<IKestRequest>? callback)
    {
        onRspFail += callback;
        return this;
    }

    public IKestRequest RemoveRspSucc(Action<IKestRequest>? callback)
    {
        onRspSucc -= callback;
        return this;
    }

    public IKestRequest RemoveRspFail(Action<IKestRequest>? callback)
    {
        onRspFail -= callback;
        return this;
    }

    public abstract override string ToString();

    /// <summary>Gives it up in whatever state it is.</summary>
    protected internal void Abandon()
    {
        LogDetail($"request give up, and ev={eventName}, rspState={rspState}");
        giveUp = true;
        dataRsp = null;
        Fail(RspState.Error, RspCode.GiveUp);
    }

    protected virtual void LogDetail(string message) => KestLog.Debug2(message);

    /// <summary>Ends it by the code that an answer carries.</summary>
    protected void TakeAnswer(Json answer)
    {
        dataRsp = answer;
        if (answer[nameof(rspCode)] is not { } code) Fail(RspState.Error, RspCode.NoCodeError);
        else if (code.truncated != RspCode.Succ) Fail(RspState.RspFail, (int)code.truncated);
        else
        {
            rspCodeApp = KestJSONObjectReader.ReadInt(answer, nameof(rspCodeApp));
            Succeed();
        }
    }

    protected void Succeed()
    {
        End(RspState.RspSucc, RspCode.Succ);
        onRspSucc?.Invoke(this);
    }

    protected void Fail(RspState state, int code)
    {
        End(state, code);
        onRspFail?.Invoke(this);
    }

    /// <summary>Sets the outcome without telling the callbacks.</summary>
    protected void End(RspState state, int code) => (rspState, rspCode) = (state, code);
}
