namespace Game;

/// <content>
/// Makes one error of all that can fail, the mistakes that the client finds by itself among them, and chooses the way out of it.
/// </content>
public sealed partial class GameClient
{
    /// <summary>Seconds for which the connection outlives a fatal error, so that its reports still reach the server.</summary>
    private const float closeSeconds = 8;

    private const float usualReloginSeconds = 0.25f;

    private int _errRspCode;
    private string _errorMsg = "";
    private ErrorHandlingType _errorHandlingType;
    private float autoReloginTimer;
    private float errorCloseTimer;

    private bool clientError;
    private string clientErrorRspMsg = "";
    private string clientErrorDetail = "";
    private bool loginTaskError;
    private string loginTaskErrorRspMsg = "";

    /// <summary>Off while the start-up shows errors by itself.</summary>
    public static bool enableErrorHandling { get; set; } = true;

    /// <summary>The errors after which the client logs in again by itself; each scene sets its own.</summary>
    public static int[] autoReloginAllowRspCode { get; set; } = [RspCode.NoConnection, RspCode.RspTimeout];

    /// <summary>Seconds from such an error to the new login.</summary>
    public static float autoReloginTime { get; set; } = usualReloginSeconds;

    /// <summary>The errors that lead back to the first menu; all others end the game.</summary>
    public static int[] returnToFirstMenuRspCode { get; set; } = [];

    public static ErrorHandlingType errorHandlingType => _instance == null ? ErrorHandlingType._None : _instance._errorHandlingType;
    public static int errorRspCode => _instance == null ? RspCode.Unknown : _instance._errRspCode;

    /// <summary>What the player is told, with two letters for where the error arose.</summary>
    public static string errorMsg => _instance == null ? "" : _instance._errorMsg;

    public static bool isClientSideNoError => _instance != null && !_instance.clientError;
    public static bool errorRspCodeAllowRelogin => autoReloginAllowRspCode.Contains(errorRspCode);
    public static bool errorRspCodeAllowReturnToFirstMenu => returnToFirstMenuRspCode.Contains(errorRspCode);
    public static string stateDebugMsg => _instance == null ? "no GameClient" : _instance.DescribeState();

    private bool hasError => _rtReqMgr.rspError || _anReqMgr.rspError || KestNetworkTime.isError || clientError || loginTaskError;

    private static void ResetErrorRules()
    {
        enableErrorHandling = true;
        autoReloginAllowRspCode = [RspCode.NoConnection, RspCode.RspTimeout];
        autoReloginTime = usualReloginSeconds;
        returnToFirstMenuRspCode = [];
    }

    private void ClearErrors()
    {
        clientError = loginTaskError = false;
        _errorMsg = clientErrorRspMsg = clientErrorDetail = loginTaskErrorRspMsg = "";
        _errRspCode = RspCode.Unknown;
        _errorHandlingType = ErrorHandlingType._None;
        autoReloginTimer = 0;
        errorCloseTimer = closeSeconds;
    }

    /// <summary>Of several errors the last one here gives the message.</summary>
    private void GatherErrors()
    {
        if (_rtReqMgr.rspError) (_errRspCode, _errorMsg) = (_rtReqMgr.rspCode, $"{_rtReqMgr.errorMsg}-RT");
        if (_anReqMgr.rspError) (_errRspCode, _errorMsg) = (_anReqMgr.rspCode, $"{_anReqMgr.errorMsg}-AN");
        if (KestNetworkTime.isError) (_errRspCode, _errorMsg) = (KestNetworkTime.errorRspCode, $"{KestNetworkTime.errorMsg}-NT");
        if (clientError) _errorMsg = $"{clientErrorRspMsg}-CS";
        if (loginTaskError) _errorMsg = $"{loginTaskErrorRspMsg}-LT";
        _loginState = LoginState.Error;
        if (_errorHandlingType == ErrorHandlingType._None) ChooseHandling();
        errorCloseTimer -= Time.unscaledStep;
        if (errorCloseTimer <= 0 && isConnectionOK && _errorHandlingType == ErrorHandlingType.FaultForceQuit) Free();
    }

    private void ChooseHandling()
    {
        if (!enableErrorHandling) return;
        // A guide can't go on in a lobby whose data is loaded anew.
        var canRelogin = errorRspCodeAllowRelogin && (Common.isInBattle || !KestUIGuide.isShown);
        var canReturn = errorRspCodeAllowRelogin || errorRspCodeAllowReturnToFirstMenu;
        if (canRelogin) _errorHandlingType = ErrorHandlingType.AutoRelogin;
        else if (canReturn) _errorHandlingType = ErrorHandlingType.ReturnToFirstMenu;
        else _errorHandlingType = ErrorHandlingType.FaultForceQuit;
        if (!canRelogin && KestUIGuide.isShown)
        {
            KestUIGuide.Close();
            GlobalTutorial.Reset();
        }
        KestLog.Debug($"GameClient: _SetErrorType, _loginState={_loginState}, enableErrorHandling={enableErrorHandling}, "
            + $"_errRspCode={_errRspCode}, _errorHandlingType={_errorHandlingType}");
    }

    private void CountRelogin()
    {
        autoReloginTimer += Time.unscaledStep;
        if (autoReloginTimer > autoReloginTime) Restart(LoginState.NoLogin);
    }

    private string DescribeState()
    {
        var hasMessage = _errRspCode != RspCode.Succ || _errorMsg != "";
        return string.Join('|',
            hasMessage ? $"rspCode={_errRspCode},msg={_errorMsg}" : $"rspCode={_errRspCode}",
            $"RT={_rtReqMgr.rspError},{_rtReqMgr.errorMsg}",
            $"AN={_anReqMgr.rspError},{_anReqMgr.errorMsg}",
            $"NT={KestNetworkTime.isError},{KestNetworkTime.errorRspCode},{KestNetworkTime.errorMsg}",
            $"CS={clientError},{clientErrorRspMsg}",
            $"loginState={_loginState}",
            $"LT={loginTaskError},{loginTaskErrorRspMsg}\n{clientErrorDetail}");
    }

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
