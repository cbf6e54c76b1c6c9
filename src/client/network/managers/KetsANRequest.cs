namespace KestNetworkSocketIO;

/// <summary>An action of the player that waits for its turn in the queue.</summary>
public class KetsANRequest : KestRequest
{
    public KetsANRequest(KestSocketIOClient? ioClient, string ev, Json? dataReq,
        Action<IKestRequest>? onRspSucc = null, Action<IKestRequest>? onRspFail = null) : base(ioClient)
    {
        eventName = ev;
        this.dataReq = dataReq;
        (this.onRspSucc, this.onRspFail) = (onRspSucc, onRspFail);
    }

    public void StartTask()
    {
        BeginWaiting(dataReq);
        Emit();
    }
}
