namespace KestNetworkSocketIO;

/// <summary>A request that is sent at once, beside any others.</summary>
public class KestRTRequest(KestSocketIOClient? ioClient) : KestRequest(ioClient)
{
    public override string ToString() => $"{base.ToString()}|allowError={allowError}";
}
