namespace Game;

/// <summary>
/// The codes with which a request can end: 0 is success, negative ones arise in the client, positive ones come from a server.
/// </summary>
public class RspCodeBasic
{
    public const int Succ = 0;
    public const int Unknown = -1;
    public const int NoCodeError = -2;
    public const int RspTimeout = -3;
    public const int GiveUp = -4;
    public const int NoConnection = -5;
    public const int ClientReqDataCheckError = -6;
    public const int RspDataParseError = -7;
    public const int TimeCheckFail = -8;
    public const int UserDataLoadError = -9;
    public const int ClientDataLogicError = -10;
    public const int ClientGameLogicError = -11;
    public const int SocialPlatformAuthFail = -13;
    public const int ClienRspPending = -14;
    public const int ClienVersionNoSupport = -15;

    public const int WebNetworkError = -100;

    /// <summary>An HTTP failure is this code less its status: 404 gives -10404.</summary>
    public const int WebHttpError = -10000;

    public const int ServiceNotWork = 6;
    public const int TokenError = 7;
    public const int SystemError = 8;
    public const int ClientError = 9;
    public const int ClientVersionExpired = 10;
    public const int ClientURExpired = 11;
    public const int ClientTimeCheckFail = 12;

    private const string texts = "RspCodeMsg";

    public static bool IsHttpError(int code) => code <= WebHttpError;
    public static bool IsHttpOrNetworkError(int code) => code <= WebNetworkError;

    /// <summary>What the player is told of a code.</summary>
    public static string GetMsg(int code)
    {
        if (IsHttpError(code)) return $"{TextOf(WebHttpError)}({WebHttpError - code})";
        var text = TextOf(code);
        return text != "" ? text : $"{KestLocalization.Get(texts, nameof(Unknown))}({code})";
    }

    private static string TextOf(int code) => KestLocalization.GetEmptyIfNull(KestLocalization.Common, texts, $"i{code}");
}
