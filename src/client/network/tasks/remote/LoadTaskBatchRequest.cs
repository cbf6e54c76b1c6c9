/*
 * Starts, updates and gives up all its requests together and derives its own state from theirs. It
 * is complete only when each request is, so one failure doesn't cut the others short, and it is OK
 * only when all are.
 */
namespace Game;

/// <summary>Several requests, single and paged, that are under way together.</summary>
public class LoadTaskBatchRequest : LoadTask
{
    private readonly RequestTask[] requests;

    /// <summary>
    /// onRspFail goes to the single requests only; a paged one that fails shows in isOK and
    /// rspCode.
    /// </summary>
    public LoadTaskBatchRequest(string taskName, KestSocketIOClient? ioClient, string[] evSingle, string[] evCursor, Func<Json> onCreateReq,
        Action<IKestRequest> onDataFill, Action<IKestRequest> onCursorDataFill, Action<IKestRequest>? onRspFail = null,
        Func<bool>? onReadyCheck = null) : base(taskName, $"LoadTaskBatchRequest.{taskName}", onReadyCheck) =>
        requests =
        [
            .. evSingle.Select(ev => new LoadTaskRequest(ioClient, ev, onCreateReq, onDataFill, onRspFail, onReadyCheck)),
            .. evCursor.Select(ev => new LoadTaskCursorRequest(ioClient, ev, onCreateReq, onCursorDataFill, onReadyCheck)),
        ];

    public override bool isComplete => requests.All(request => request.isComplete);
    public override bool isOK => requests.All(request => request.isOK);
    public override int rspCode => requests.FirstOrDefault(request => !request.isOK)?.rspCode ?? RspCode.Succ;
    /// <summary>
    /// Average throws on an empty list, hence the 1; such a batch is also complete and OK at once.
    /// Requests at 1, 1 and 0.4 give 0.8.
    /// </summary>
    public override float progress => requests.Length == 0 ? 1 : requests.Average(request => request.progress);
    public override string debugMsg =>
        $"{debugName}: {string.Concat(requests.Select(request => $"{request.eventName}({request.rspCode}),"))}";

    public override void Start()
    {
        foreach (var request in requests) request.Start();
        isStart = requests.Any(request => request.isStart);
    }

    public override void Update()
    {
        foreach (var request in requests) request.Update();
    }

    public override void GiveUp()
    {
        foreach (var request in requests) request.GiveUp();
    }
}
