namespace KestNetwork;

/// <summary>What the two families of web requests share: how an answer that never came, or came too late, ends them.</summary>
public abstract class HttpRequest : KestRequestBase
{
    protected const string module = nameof(KestStdWebServiceRequest);

    /// <summary>The present attempt.</summary>
    public WebRequest? request { get; protected set; }

    public bool isWebRequestDone => request is { isDone: true };
    public bool isWebRequestError => request is { isError: true };

    /// <summary>The module tag of the family's own lines in the log.</summary>
    protected abstract string family { get; }

    public override void SetError(int rspCode, string remark)
    {
        LogDetail($"SetError rspCode={rspCode}, remark={remark}");
        base.SetError(rspCode, remark);
    }

    public override string ToString() => $"{family}:rspCode={rspCode}|rspState={rspState}";

    protected override void LogDetail(string message) => KestLog.MDebug2(family, message);

    protected void Prepare(RspState state)
    {
        End(state, RspCode.Unknown);
        rspCodeApp = RspCode.Unknown;
        timeReq = DateTime.Now;
    }

    /// <summary>Logs how the attempt has failed, and gives the code for it.</summary>
    protected int TransportError(WebRequest failed)
    {
        LogRsp(KestLogLevel.Info, $" isHttpError={failed.isHttpError},isNetworkError={failed.isNetworkError},httpCode={failed.status}");
        dataRsp = null;
        return failed.isNetworkError ? RspCode.WebNetworkError : RspCode.WebHttpError - Math.Abs(failed.status);
    }

    protected void LogRsp(KestLogLevel level, string text) =>
        KestLog.MLog(level, module, $"Rsp[{eventName}][{elapsedMilliseconds}ms]:{text}");
}
