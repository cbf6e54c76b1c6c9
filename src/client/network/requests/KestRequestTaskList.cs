namespace KestNetworkSocketIO;

/// <summary>Sends requests one after the other until one fails; its owner steps it in each frame.</summary>
public class KestRequestTaskList(KestSocketIOClient? ioClient)
{
    private readonly Queue<KestRequestTask> q = [];
    private Action? onAllComplete;
    private Action<IKestRequest>? onFail;

    public int totalTaskCount { get; private set; }
    public int rspCode { get; private set; } = RspCode.Unknown;
    public RspState rspState { get; private set; } = RspState.Waiting;
    public KestRequestTask? curTask { get; private set; }

    /// <summary>The running task counts as done.</summary>
    public float progress => totalTaskCount == 0 ? 0 : (float)(totalTaskCount - q.Count) / totalTaskCount;

    public bool isErrorOrFail => rspState is RspState.RspFail or RspState.Error;
    public bool isDone => q.Count == 0 && rspState == RspState.RspSucc;

    public void AddTask(string ev, Func<Json> onCreateReq, Action<IKestRequest>? onRspSucc) =>
        AddTask(new KestRequestTask(ioClient, ev, onCreateReq, onRspSucc));

    public void AddTask(KestRequestTask task)
    {
        totalTaskCount++;
        q.Enqueue(task);
    }

    public void SetFinish(Action? onAllComplete, Action<IKestRequest>? onFail) =>
        (this.onAllComplete, this.onFail) = (onAllComplete, onFail);

    public void Clear()
    {
        curTask?.GiveUp();
        curTask = null;
        q.Clear();
        totalTaskCount = 0;
        (rspState, rspCode) = (RspState.Waiting, RspCode.Unknown);
        onAllComplete = null;
    }

    public void OnUpdate()
    {
        if (ioClient == null || !ioClient.isConnetOK || isErrorOrFail || curTask is { isWaitingOrNoStart: true }) return;
        if (curTask is { isRspFailOrError: true })
        {
            (rspState, rspCode) = (curTask.rspState, curTask.rspCode);
            onFail?.Invoke(curTask);
        }
        else if (q.Count > 0)
        {
            curTask = q.Dequeue();
            curTask.StartTask();
        }
        else if (curTask is not null)
        {
            (rspState, rspCode) = (RspState.RspSucc, RspCode.Succ);
            curTask = null;
            onAllComplete?.Invoke();
        }
    }
}
