namespace Game;

/// <summary>A web request that is never sent: it has failed when it is made, and tells each failure callback at once.</summary>
public class KestStdWebServiceRequestError : KestStdWebServiceRequest
{
    public KestStdWebServiceRequestError(string message)
    {
        Prepare(RspState.Error);
        KestLog.Error($"KestStdWebServiceRequestError:{message}");
    }

    public override IKestRequest AddRspFail(Action<IKestRequest>? callback)
    {
        callback?.Invoke(this);
        return this;
    }
}

/// <summary>A web request that the game's own check of its data has refused; the game client hears of it too.</summary>
public class KestStdWebServiceRequestDataCheckError : KestStdWebServiceRequestError
{
    public KestStdWebServiceRequestDataCheckError(string message) : base(message)
    {
        rspCode = RspCode.ClientReqDataCheckError;
        GameClient.SetClientReqDataCheckError(message);
    }
}
