namespace KestNetworkSocketIO;

/// <summary>Sends the player's actions strictly one after the other, each when the one before has been answered.</summary>
public sealed class KestANRequestManager : RequestManager
{
    private const string module = nameof(KestANRequestManager);

    private readonly Queue<KetsANRequest> requestQueue = [];
    private DateTime lastTaskStartTime;

    /// <summary>Busy because one answer is late, not because many are due.</summary>
    private bool _waitTimeout;

    static KestANRequestManager() => Engine.OnReset(() => instance = null);

    public static KestANRequestManager? instance { get; private set; }

    public KetsANRequest? curRequest { get; private set; }

    /// <summary>From this many unanswered requests on it is busy.</summary>
    public int queueCountToWait { get; private set; } = 2;

    /// <summary>After so many seconds without an answer it is busy.</summary>
    public float timeToWait { get; private set; } = 7;

    /// <summary>The player has to wait until all is answered.</summary>
    public bool inBusy { get; private set; }

    public int curQueueCount => requestQueue.Count;
    public bool isReady => !inBusy && !rspError;
    public bool inRspWaiting => unanswered > 0;
    public bool inRspWaiitingAndManyTask => requestQueue.Count >= queueCountToWait / 2;

    private int unanswered => requestQueue.Count + (curRequest is null ? 0 : 1);

    public static KestANRequestManager Create(KestSocketIOClient ioClient, int queueCountToWait, float timeToWait, SceneObject? goAttachOn)
    {
        if (instance != null) return instance;
        var manager = AddTo<KestANRequestManager>(goAttachOn);
        manager.Init(ioClient, queueCountToWait, timeToWait);
        return manager;
    }

    public static KestRequest AddRequire(KetsANRequest task) => instance!.Add(task);

    public static KestRequest AddRequire(string ev, Json? dataReq, Action<IKestRequest>? onRspSucc = null,
        Action<IKestRequest>? onRspFail = null) =>
        instance!.Add(ev, dataReq, onRspSucc, onRspFail);

    /// <summary>Limits that aren't above 0 leave the present ones.</summary>
    public void Init(KestSocketIOClient ioClient, int queueCountToWait, float timeToWait)
    {
        this.ioClient = ioClient;
        if (queueCountToWait > 0) this.queueCountToWait = queueCountToWait;
        if (timeToWait > 0) this.timeToWait = timeToWait;
    }

    public KestRequest Add(string ev, Json? dataReq, Action<IKestRequest>? onRspSucc = null, Action<IKestRequest>? onRspFail = null)
    {
        if (isStopped) return Refuse("clientStateError");
        if (inBusy)
        {
            var current = curRequest?.ToString() ?? "null";
            KestLog.MWarning2(module, $"the task queue is busy, queueCount={unanswered}, waitTimeout={_waitTimeout}, curRequest={current}");
        }
        return Enqueue(new KetsANRequest(ioClient, ev, dataReq, onRspSucc, onRspFail));
    }

    public KestRequest AddL(string ev, Json? dataReq, Action<IKestRequest>? onRspSucc = null, Action<IKestRequest>? onRspFail = null) =>
        Add(ev, dataReq, onRspSucc, onRspFail);

    public KestRequest Add(KetsANRequest task)
    {
        if (isStopped) return Refuse("stateError");
        if (inBusy) KestLog.MWarning2(module, "The task queue is busy ");
        return Enqueue(task);
    }

    /// <summary>Fails all that is queued; the request in flight is only forgotten.</summary>
    public override void Clear()
    {
        var unsent = requestQueue.ToArray();
        requestQueue.Clear();
        foreach (var request in unsent) request.Abandon();
        curRequest = null;
        inBusy = _waitTimeout = false;
        base.Clear();
    }

    /// <summary>Sends what is queued without waiting for answers, before the connection ends; the server keeps the order.</summary>
    public void Flush()
    {
        while (!isStopped && requestQueue.Count > 0) StartNext();
    }

    protected override void OnCreate() => instance = this;

    protected override void OnStep()
    {
        if (curRequest is { isRsp: true })
        {
            if (StopIfFailed(curRequest)) KestLog.MError(module, $"rsp error: {curRequest}");
            curRequest = null;
        }
        if (isStopped) return;
        if (curRequest is null && requestQueue.Count > 0) StartNext();
        UpdateBusy();
    }

    private KestRequestError Refuse(string clientReason) => new($"KestANRequireManager {(rspError ? nameof(rspError) : clientReason)}");

    private KetsANRequest Enqueue(KetsANRequest request)
    {
        requestQueue.Enqueue(request);
        if (curRequest is null) StartNext();
        return request;
    }

    private void StartNext()
    {
        curRequest = requestQueue.Dequeue();
        lastTaskStartTime = DeviceClock.now;
        curRequest.StartTask();
    }

    private void UpdateBusy()
    {
        if (!inRspWaiting) inBusy = _waitTimeout = false;
        if (!inRspWaiting || inBusy) return;
        var areManyDue = unanswered >= queueCountToWait;
        _waitTimeout = !areManyDue && (DeviceClock.now - lastTaskStartTime).TotalSeconds > timeToWait;
        inBusy = areManyDue || _waitTimeout;
    }
}
