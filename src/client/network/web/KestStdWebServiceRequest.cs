namespace KestNetwork;

/// <summary>A web request that sends a JSON object and gets one back, whose "rspCode" tells how it went.</summary>
public class KestStdWebServiceRequest : HttpRequest
{
    public string url { get; private set; } = "";

    /// <summary>True for a POST with a body.</summary>
    public bool postOrGet { get; private set; }

    /// <summary>How many more attempts may be made.</summary>
    public int tryCount { get; private set; }

    public float tryWaitSeconds { get; private set; }

    /// <summary>Seconds for each attempt; with 0 it goes on for as long as something arrives now and then.</summary>
    public int timeout { get; private set; }

    /// <summary>Says whether a success holds all that its caller needs; one that doesn't counts as unreadable.</summary>
    internal Func<Json, bool>? check { get; set; }

    protected override string family => module;

    public void Init(string url, bool postOrGet, Json? dataReq, int timeout, int tryCount, float tryWaitSeconds)
    {
        this.url = eventName = url;
        this.postOrGet = postOrGet;
        this.dataReq = dataReq;
        this.timeout = timeout;
        this.tryCount = tryCount;
        this.tryWaitSeconds = tryWaitSeconds;
        request = null;
        Prepare(RspState.NoStart);
    }

    /// <summary>Sends one attempt.</summary>
    public WebRequest Start()
    {
        LogDetail($"Start url={url}");
        request = postOrGet
            ? KestStdWebServiceHelper.CreateRequestPost(url, dataReq, timeout)
            : KestStdWebServiceHelper.CreateRequestGet(url, timeout);
        rspState = RspState.Waiting;
        return request.Send();
    }

    public void OnRsp() => TakeAttempt(isSilent: false, mayRetry: false);

    /// <summary>For the upload of the log, whose own lines must not be uploaded again.</summary>
    public void OnRspSilent() => TakeAttempt(isSilent: true, mayRetry: false);

    /// <summary>True when no answer came and another attempt is to be sent.</summary>
    public bool OnRspNetworkErrorRetry() => TakeAttempt(isSilent: false, mayRetry: true);

    public override string ToString() => $"{base.ToString()}rsp={Secrets.Mask(dataRsp)}";

    private bool TakeAttempt(bool isSilent, bool mayRetry)
    {
        timeRsp = DateTime.Now;
        if (giveUp)
        {
            if (!isSilent) KestLog.MInfo2(module, "already giveUp, drop data");
        }
        else if (isError)
        {
            if (!isSilent) KestLog.MInfo(module, $"[{elapsedMilliseconds}ms] : rspState ==Error, send error");
            dataRsp = null;
            Fail(rspState, rspCode);
        }
        else if (request!.isError) return FailOrRetry(TransportError(request), mayRetry);
        else Read(request.text, isSilent);
        return false;
    }

    private bool FailOrRetry(int code, bool mayRetry)
    {
        if (!mayRetry || tryCount <= 0)
        {
            Fail(RspState.Error, code);
            return false;
        }
        tryCount--;
        LogDetail($"Retry eventName(url)={eventName}");
        request = null;
        Prepare(RspState.NoStart);
        return true;
    }

    private void Read(string text, bool isSilent)
    {
        if (!isSilent) LogRsp(KestLogLevel.Debug2, Secrets.Mask(text));
        var answer = Json.Parse(text) is { kind: JsonKind.Object } parsed ? parsed : new Json();
        dataRsp = answer;
        var code = answer[nameof(rspCode)];
        if (isSilent && code is not null) rspCodeApp = KestJSONObjectReader.ReadInt(answer, nameof(rspCodeApp));
        if (code is { truncated: RspCode.Succ } && check?.Invoke(answer) == false) Fail(RspState.Error, RspCode.RspDataParseError);
        else TakeAnswer(answer);
    }
}
