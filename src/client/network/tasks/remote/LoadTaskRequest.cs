/*
 * Sends one request as a load task and lets the caller's reader go over a successful answer before
 * the outcome is settled.
 */
namespace Game;

/// <summary>One request, whose answer a function reads.</summary>
public class LoadTaskRequest : RequestTask
{
    public LoadTaskRequest(KestSocketIOClient? ioClient, string ev, Func<Json> onCreateReq, Action<IKestRequest> onDataFill,
        Action<IKestRequest>? onRspFail = null, Func<bool>? onReadyCheck = null)
        : this(null, ioClient, ev, onCreateReq, onDataFill, onRspFail, onReadyCheck)
    {
    }

    public LoadTaskRequest(string? taskName, KestSocketIOClient? ioClient, string ev, Func<Json> onCreateReq,
        Action<IKestRequest> onDataFill, Action<IKestRequest>? onRspFail = null, Func<bool>? onReadyCheck = null)
        : base(taskName, ioClient, ev, onCreateReq, onReadyCheck)
    {
        this.onRspFail = onRspFail;
        onRspSucc = _ =>
        {
            // Fill reports an exception to GameClient instead of passing it on, so FailIfRejected,
            // which goes by GameClient's error state, has to run after it.
            Fill(onDataFill);
            FailIfRejected();
        };
    }
}
