namespace KestNetworkSocketIO;

/// <summary>Looks after requests, and stops at the first failure that nobody expects, until it is cleared.</summary>
public abstract class RequestManager : Component
{
    public KestSocketIOClient? ioClient { get; protected set; }

    /// <summary>A request has failed; state, code and message are its.</summary>
    public bool rspError { get; private set; }

    public RspState rspState { get; private set; }
    public int rspCode { get; private set; }
    public string errorMsg { get; private set; } = "";

    /// <summary>The client has found a mistake of its own, so nothing more may be sent.</summary>
    public bool clientStateError { get; set; }

    protected bool isStopped => rspError || clientStateError;

    public virtual void Clear()
    {
        rspError = clientStateError = false;
        errorMsg = "";
    }

    protected static T AddTo<T>(SceneObject? host) where T : RequestManager
    {
        var manager = (host.Living() ?? new SceneObject(typeof(T).Name)).Add<T>();
        manager.sceneObject.root.KeepAcrossScenes();
        return manager;
    }

    /// <returns>Whether the request has stopped the manager.</returns>
    protected bool StopIfFailed(KestRequest request)
    {
        if (!request.isRspFailOrError || request.allowError) return false;
        rspError = true;
        (rspState, rspCode) = (request.rspState, request.rspCode);
        errorMsg = RspCode.GetMsg(rspCode);
        return true;
    }
}
