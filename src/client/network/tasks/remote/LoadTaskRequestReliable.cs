namespace Game;

/// <summary>A request that is sent again for as long as those who look at its outcome say so.</summary>
public class LoadTaskRequestReliable : RequestTask
{
    public LoadTaskRequestReliable(KestSocketIOClient? ioClient, string ev, Func<Json> onCreateReq, Func<IKestRequest, bool> onRspSucc,
        Func<IKestRequest, bool> onRspFail, Func<bool>? onReadyCheck = null)
        : this(null, ioClient, ev, onCreateReq, onRspSucc, onRspFail, onReadyCheck)
    {
    }

    public LoadTaskRequestReliable(string? taskName, KestSocketIOClient? ioClient, string ev, Func<Json> onCreateReq,
        Func<IKestRequest, bool> onRspSucc, Func<IKestRequest, bool> onRspFail, Func<bool>? onReadyCheck = null)
        : base(taskName, ioClient, ev, onCreateReq, onReadyCheck)
    {
        this.onRspSucc = _ =>
        {
            if (onRspSucc(this)) TryAgain(KestLogLevel.Warning2);
            else FailIfRejected();
        };
        this.onRspFail = _ =>
        {
            // A task that was given up drops every answer, so it would wait for ever.
            if (!giveUp && onRspFail(this)) TryAgain(KestLogLevel.Debug2);
            else rspState = RspState.RspFail;
        };
    }

    private void TryAgain(KestLogLevel level) => Send($"req: {eventName}(try again)", level);
}
