namespace KestNetwork;

/// <summary>A question to a server, over the socket or over HTTP; a routine can wait for its answer.</summary>
public interface IKestRequest : IAwaitable
{
    int rspCode { get; }
    int rspCodeApp { get; }
    RspState rspState { get; }
    bool isRspFailOrError { get; }
    bool isRsp { get; }
    bool isRspOK { get; }
    bool isWaitingOrNoStart { get; }
    bool giveUp { get; }
    bool isError { get; }
    string eventName { get; }
    Json? dataReq { get; }
    Json? dataRsp { get; }
    DateTime timeReq { get; }
    DateTime timeRsp { get; }
    string remark { get; }

    /// <summary>The caller deals with a failure himself, so it doesn't stop the request's manager.</summary>
    bool allowError { get; }

    /// <summary>Marks it as failed without telling the callbacks.</summary>
    void SetError(int rspCode, string remark);

    IKestRequest AllowError(bool yes = true);

    /// <summary>Fails a request that is waiting; its answer will be dropped.</summary>
    IKestRequest GiveUp();

    IKestRequest AddRspSucc(Action<IKestRequest>? callback);
    IKestRequest AddRspFail(Action<IKestRequest>? callback);
    IKestRequest RemoveRspSucc(Action<IKestRequest>? callback);
    IKestRequest RemoveRspFail(Action<IKestRequest>? callback);
    string ToString();
}
