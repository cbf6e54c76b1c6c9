namespace Game;

/// <summary>A task that is itself a request to the game's server; its body is made each time that it is sent.</summary>
public abstract class RequestTask : KestRequest, ILoadTask
{
    private readonly Func<bool>? onReadyCheck;

    /// <param name="taskName">Without one, it is called after its event.</param>
    protected RequestTask(string? taskName, KestSocketIOClient? ioClient, string ev, Func<Json> onCreateReq, Func<bool>? onReadyCheck)
        : base(ioClient)
    {
        eventName = ev;
        this.taskName = taskName ?? ev;
        debugName = taskName is null ? $"{GetType().Name}.{ev}" : $"{GetType().Name}.{taskName}.{ev}";
        this.onCreateReq = onCreateReq;
        this.onReadyCheck = onReadyCheck;
    }

    public string taskName { get; }
    public string debugName { get; }
    public int priority { get; set; }
    public string debugMsg => $"{debugName}: {this}";
    public virtual bool isStart => rspState is RspState.RspSucc or RspState.RspFail or RspState.Waiting;
    public virtual bool isComplete => isRsp;
    public virtual bool isOK => isRspOK;
    public virtual float progress => isRsp ? 1 : 0;

    protected Func<Json> onCreateReq { get; }

    public void Start()
    {
        if (client != null && client.isConnetOK) Begin();
        else End(RspState.Error, RspCode.NoConnection);
    }

    public virtual void Update() { }
    public bool ReadyCheck() => LoadTask.IsReady(onReadyCheck, debugName);
    void ILoadTask.GiveUp() => GiveUp();

    protected virtual void Begin() => Send();

    /// <summary>Makes the body of the next request.</summary>
    protected virtual Json MakeBody() => onCreateReq();

    protected void Send(string? logHead = null, KestLogLevel level = KestLogLevel.Debug2)
    {
        try
        {
            BeginWaiting(MakeBody(), logHead, level);
        }
        catch (Exception error)
        {
            // Else whoever waits for the task would do so for ever.
            KestLog.Error($"{debugName}:{error.Message}\n{error.StackTrace}");
            End(RspState.Error, RspCode.UserDataLoadError);
            return;
        }
        Emit();
    }

    /// <summary>Fails the task with the code that a reader of the answer has told the game client.</summary>
    protected bool FailIfRejected()
    {
        if (GameClient.isClientSideNoError) return false;
        End(RspState.RspFail, GameClient.errorRspCode);
        return true;
    }

    /// <summary>Lets a caller read the answer; that he throws counts as an unreadable answer.</summary>
    protected void Fill(Action<IKestRequest> read)
    {
        try
        {
            read(this);
        }
        catch (Exception error)
        {
            GameClient.SetRspDataParseError(debugName, this, error.Message, error.StackTrace);
        }
    }
}
