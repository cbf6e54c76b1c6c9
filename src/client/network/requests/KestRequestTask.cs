namespace KestNetworkSocketIO;

/// <summary>A request whose body is only made when its turn has come.</summary>
public class KestRequestTask : KestRequest
{
    private readonly Func<Json> onCreateReq;

    public KestRequestTask(KestSocketIOClient? ioClient, string ev, Func<Json> onCreateReq,
        Action<IKestRequest>? onRspSucc = null, Action<IKestRequest>? onRspFail = null) : base(ioClient)
    {
        eventName = ev;
        this.onCreateReq = onCreateReq;
        (this.onRspSucc, this.onRspFail) = (onRspSucc, onRspFail);
    }

    public void StartTask()
    {
        rspCodeApp = RspCode.Unknown;
        BeginWaiting(onCreateReq());
        Emit();
    }
}
