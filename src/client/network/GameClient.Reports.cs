namespace Game;

/// <content>The mistakes that the client finds by itself. Only the first one counts; it stops all requests.</content>
public sealed partial class GameClient
{
    public static void SetRspDataParseError(string dataType, string data, string errorMsg, string? stackTrace) =>
        ReportUnreadable(dataType, Secrets.Mask(data), errorMsg, stackTrace);

    public static void SetRspDataParseError(string dataType, Json? data, string errorMsg, string? stackTrace = null) =>
        ReportUnreadable(dataType, Secrets.Mask(data), errorMsg, stackTrace);

    public static void SetRspDataParseError(string dataType, IKestRequest request, string errorMsg, string? stackTrace = null)
    {
        var shown = stackTrace is null ? Secrets.Mask(request.dataRsp) : request.ToString();
        Report(RspCode.RspDataParseError, $"RspDataParseError: {dataType}:{request.eventName}\n{shown}\n{errorMsg}", stackTrace,
            $"dataType:{dataType}\nrequest:{request}\nerrorMsg:{errorMsg}{TraceDetail(stackTrace, otherwise: "\n")}");
    }

    /// <summary>A change doesn't fit the player's data, so its request wasn't made.</summary>
    public static void SetClientReqDataCheckError(string errorMsg, string? stackTrace = null) =>
        ReportMistake(RspCode.ClientReqDataCheckError, "ClientDataError", errorMsg, stackTrace);

    /// <summary>The game has come into a state that can't be.</summary>
    public static void SetClientGameLogicError(string errorMsg, string? stackTrace = null) =>
        ReportMistake(RspCode.ClientGameLogicError, nameof(SetClientGameLogicError), errorMsg, stackTrace);

    /// <summary>The player's data here and on the server disagree.</summary>
    public static void SetClientDataLogicError(string errorMsg, string? stackTrace = null) =>
        ReportMistake(RspCode.ClientDataLogicError, nameof(SetClientDataLogicError), errorMsg, stackTrace);

    /// <summary>The server has named something that this version doesn't know.</summary>
    public static void SetClientVersionNoSupport(string name) =>
        Report(RspCode.ClienVersionNoSupport, $"SetClientVersionNoSupport [{name}]", null, "", KestLogLevel.Info);

    /// <summary>An answer has been due for too long.</summary>
    public static void SetClientRspPending(string msg, IKestRequest? req)
    {
        var detail = $"{msg}, req={req?.ToString() ?? "NULL"}";
        Report(RspCode.ClienRspPending, $"SetClientRspPending :{detail}", null, detail);
    }

    public static void SetServerRspError(int rspCode, string errorMsg)
    {
        var detail = $"rspCode={rspCode}, {errorMsg}";
        Report(rspCode, $"SetServerRspError: {detail}", null, detail);
    }

    private static void ReportUnreadable(string dataType, string data, string errorMsg, string? stackTrace) =>
        Report(RspCode.RspDataParseError, $"RspDataParseError: {dataType}\n{data}\n{errorMsg}", stackTrace,
            $"dataType:{dataType}\ndata:{data}\nerrorMsg:{errorMsg}{TraceDetail(stackTrace, otherwise: "\n")}");

    private static void ReportMistake(int code, string label, string errorMsg, string? stackTrace) =>
        Report(code, $"{label}: {errorMsg}", stackTrace, $"errorMsg:{errorMsg}{TraceDetail(stackTrace, otherwise: "")}");

    private static string TraceDetail(string? stackTrace, string otherwise) =>
        stackTrace is null ? otherwise : $"\nstackTrace:{stackTrace}\n";

    private static void Report(int code, string line, string? stackTrace, string detail, KestLogLevel level = KestLogLevel.Error)
    {
        if (_instance != null && _instance.clientError) return;
        if (level == KestLogLevel.Error) KestLog.Error($"{module}.{line}", stackTrace);
        else KestLog.Log(level, $"{module}.{line}");
        _instance.Living()?.RecordClientError(code, detail);
    }

    private void RecordClientError(int code, string detail)
    {
        clientError = _rtReqMgr.clientStateError = _anReqMgr.clientStateError = true;
        (_errRspCode, clientErrorRspMsg) = (code, RspCode.GetMsg(code));
        clientErrorDetail = detail;
    }
}
