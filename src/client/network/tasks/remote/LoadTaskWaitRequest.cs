/*
 * Groups several requests into one load task. Start empties the list and runs the caller's
 * function, which hands its requests over through AddRequest. Update then derives completion and
 * success from their states, so both flags are only as fresh as the last Update.
 */
namespace Game;

/// <summary>Waits for the requests that a function starts and hands to it.</summary>
public class LoadTaskWaitRequest(string taskName, Func<LoadTaskWaitRequest, bool> onCreateReq, Func<bool>? onReadyCheck = null)
    : LoadTask(taskName, $"LoadTaskWaitingRequest.{taskName}", onReadyCheck)
{
    private readonly List<IKestRequest> requests = [];
    private int startCode;

    public bool isAllRspOK { get; private set; }

    public override bool isOK => startCode == RspCode.Succ && isAllRspOK;
    /// <summary>
    /// With one of four requests answered this gives 0.25; an empty list gives 1, which avoids
    /// dividing 0 by 0.
    /// </summary>
    public override float progress => requests.Count == 0 ? 1 : (float)requests.Count(request => request.isRsp) / requests.Count;
    public override string debugMsg => $"{debugName}: {nameof(LoadTaskWaitRequest)}";

    public override int rspCode
    {
        get
        {
            if (startCode != RspCode.Succ) return startCode;
            if (!isComplete) return RspCode.Unknown;
            // The request added first among the failed ones decides the code.
            return requests.Find(request => request.isRspFailOrError)?.rspCode ?? RspCode.Succ;
        }
    }

    public void AddRequest(IKestRequest req) => requests.Add(req);

    public override void Start()
    {
        base.Start();
        isComplete = false;
        isAllRspOK = true;
        requests.Clear();
        if (!Attempt(() => onCreateReq(this))) startCode = RspCode.UserDataLoadError;
    }

    public override void Update()
    {
        if (!isStart) return;
        // TrueForAll holds for an empty list, so a start that added nothing completes here.
        isComplete = requests.TrueForAll(request => request.isRsp);
        isAllRspOK = requests.TrueForAll(request => request.isRspOK);
    }

    public override void GiveUp() => requests.ForEach(request => request.GiveUp());
}
