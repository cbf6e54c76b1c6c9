namespace KestNetworkSocketIO;

/// <summary>A request that is used again and again; while it is put away, it neither sends nor listens.</summary>
public class KestRequestRC(KestSocketIOClient? ioClient = null) : KestRequest(ioClient)
{
    public bool valid { get; private set; } = true;

    public override KestRequest Init()
    {
        valid = true;
        return base.Init();
    }

    public void _Free() => valid = false;

    public override KestRequest Start(string eventName, Json? dataReq) => valid ? base.Start(eventName, dataReq) : this;

    public override void OnRsp(Json? data)
    {
        if (valid) base.OnRsp(data);
        else KestLog.Debug2("rsp: is not valid, drop data");
    }
}
