namespace KestNetworkSocketIO;

/// <summary>Holds the requests that are sent at once; a failed key request stops it, a failed parallel one doesn't.</summary>
public sealed class KestRTRequestManager : RequestManager
{
    private readonly List<KestRTRequest> requestKey = [];
    private readonly List<KestRTRequest> requestParallel = [];

    static KestRTRequestManager() => Engine.OnReset(() => instance = null);

    public static KestRTRequestManager? instance { get; private set; }

    public bool inKeyRspWaiting => requestKey.Count > 0;
    public bool inParallelRspWaiting => requestParallel.Count > 0;
    public bool inRspWaiting => inKeyRspWaiting || inParallelRspWaiting;
    public bool isReady => !inRspWaiting && !rspError;

    public static KestRTRequestManager Create(KestSocketIOClient ioClient, SceneObject? goAttachOn)
    {
        if (instance != null) return instance;
        var manager = AddTo<KestRTRequestManager>(goAttachOn);
        manager.Init(ioClient);
        return manager;
    }

    public void Init(KestSocketIOClient ioClient) => this.ioClient = ioClient;

    /// <summary>A key request that the caller has to start.</summary>
    public KestRequest GetKey(bool allowError = false) => Make(requestKey, allowError);

    public KestRequest Get(bool allowError = false) => GetKey(allowError);
    public KestRequest GetParallel(bool allowError = false) => Make(requestParallel, allowError);
    public KestRequest StartKey(string eventName, Json? dataReq, bool allowError = false) => GetKey(allowError).Start(eventName, dataReq);

    public KestRequest StartParallel(string eventName, Json? dataReq, bool allowError = false) =>
        GetParallel(allowError).Start(eventName, dataReq);

    public override void Clear()
    {
        KestRequest[] all = [.. requestKey, .. requestParallel];
        requestKey.Clear();
        requestParallel.Clear();
        foreach (var request in all) request.GiveUp();
        base.Clear();
    }

    protected override void OnCreate() => instance = this;

    protected override void OnStep()
    {
        foreach (var request in requestKey)
            if (StopIfFailed(request)) EngineLog.Error($"KestRTRequestManager: rsp(key) error: {request}");
        requestKey.RemoveAll(request => request.isRsp);
        requestParallel.RemoveAll(request => request.isRsp);
    }

    private KestRequest Make(List<KestRTRequest> list, bool allowError)
    {
        if (isStopped) return new KestRequestError($"KestRTRequestManager {(rspError ? nameof(rspError) : nameof(clientStateError))}");
        var request = new KestRTRequest(ioClient) { allowError = allowError };
        list.Add(request);
        return request;
    }
}
