using System.Text.Json;

namespace KestNetwork;

/// <summary>What every typed answer has; a derived class adds public fields, which are filled by their names.</summary>
public class KestStdResponseBody
{
    public int rspCode = RspCode.Unknown;
    public int rspCodeApp = RspCode.Unknown;
}

/// <summary>A web request whose answer is read into a record; the server's codes are in that record, not in the request.</summary>
public class KestStdWebServiceRequest2(Type rspType) : HttpRequest, IKestRequest
{
    public Type rspType { get; } = rspType;

    public new KestStdResponseBody? dataRsp { get; private set; }

    Json? IKestRequest.dataRsp => NoJson(new Json());
    Json? IKestRequest.dataReq => NoJson(null);

    protected override string family => nameof(KestStdWebServiceRequest2);

    public void Init(WebRequest request, string eventName)
    {
        LogDetail($"Init eventName(url)={eventName}");
        this.request = request;
        this.eventName = eventName;
        Prepare(RspState.Waiting);
    }

    public void OnRsp()
    {
        timeRsp = DateTime.Now;
        if (giveUp) KestLog.Info2("rsp: is already giveUp, drop data");
        else if (isError)
        {
            KestLog.Error($"rsp: [{elapsedMilliseconds}ms] : rspState ==Error, send error");
            Fail(rspState, rspCode);
        }
        else if (request!.isError) Fail(RspState.Error, TransportError(request));
        else Read(request.text);
    }

    private void Read(string text)
    {
        LogRsp(KestLogLevel.Debug2, Secrets.Mask(text));
        dataRsp = RecordOf(text);
        if (dataRsp is null) Fail(RspState.Error, RspCode.RspDataParseError);
        else if (dataRsp.rspCode != RspCode.Succ) Fail(RspState.RspFail, rspCode);
        else
        {
            rspState = RspState.RspSucc;
            onRspSucc?.Invoke(this);
        }
    }

    private KestStdResponseBody? RecordOf(string text)
    {
        try
        {
            return Json.ToRecord(text, rspType) as KestStdResponseBody;
        }
        catch (Exception error) when (error is JsonException or NotSupportedException)
        {
            return null;
        }
    }

    private static Json? NoJson(Json? instead)
    {
        KestLog.Error("this is a KestStdWebServiceRequest2, you cannot visit dataRsp");
        return instead;
    }
}
