namespace Game;

/// <summary>Turns a login at a game platform into a sign-in at the account service, and keeps how far both have come.</summary>
public static class UserAgentTool
{
    public const int LoginState_LoginCheckFail = -2;
    public const int LoginState_LoginOK = 0;
    public const int LoginState_LoginWaiting = 1;
    public const int LoginState_LogoutWaiting = 2;
    public const int LoginState_SDKFail = 3;
    public const int LoginState_NoLogin = 9;

    private const string oldBridge = "使用的可能是旧版本插件模块，新版本要求在login完成后，设置";

    private static Action? proactivelyLogOutSuccCallback;

    static UserAgentTool() => Engine.OnReset(Reset);

    public static int userAgentLoginState { get; private set; } = LoginState_NoLogin;

    /// <summary>How the last login or sign-in ended.</summary>
    public static int userAgentSignRspCode { get; private set; } = RspCodeBasic.Unknown;

    public static bool isUserAgentLogin => userAgentLoginState == LoginState_LoginOK;
    public static bool isUserAgentLoginCallComplete =>
        userAgentLoginState is LoginState_LoginOK or LoginState_SDKFail or LoginState_LoginCheckFail;
    public static bool isUserAgentEnable => KestAppTool.isUserAgentEnable;
    public static string stateDebugMessage => $"{state},rspCode={userAgentSignRspCode}";
    public static string logEventDetail => $"{state}\nuserAgentSignRspCode={userAgentSignRspCode}\nisUserAgentEnable={isUserAgentEnable}";

    private static string state => $"userAgentLoginState={userAgentLoginState}";
    private static string outcome => $"{state}, userAgentSignRspCode={userAgentSignRspCode}";

    public static void Init() =>
        KestAppTool.UserAgentInit(OnUserAgentLoginSucc, OnUserAgentLoginFail, OnUserAgentLoginFailNotice, OnUserAgentLoginCancel,
            OnUserAgentLogout);

    public static void Reset() => Enter(LoginState_NoLogin, RspCodeBasic.Unknown);

    public static void Login(string lastLoginId)
    {
        Tell(KestLogLevel.Info, $"Login: {state}, lastLoginId={lastLoginId}", $"Login: {state}");
        if (KestAppTool.userAgent is not { } agent || isUserAgentLogin) return;
        Enter(LoginState_LoginWaiting, RspCodeBasic.Succ);
        agent.Login(lastLoginId);
    }

    /// <summary>The callback runs when the platform has confirmed it, or at once when nobody is logged in there.</summary>
    public static void Logout(Action? proactivelyLogOutSuccCallback)
    {
        Tell(KestLogLevel.Info, $"Logout: 游戏内主动Logout，{state}", $"Logout: {state}");
        if (KestAppTool.userAgent is not { } agent || userAgentLoginState == LoginState_NoLogin)
        {
            proactivelyLogOutSuccCallback?.Invoke();
            return;
        }
        userAgentLoginState = LoginState_LogoutWaiting;
        UserAgentTool.proactivelyLogOutSuccCallback = proactivelyLogOutSuccCallback;
        agent.Logout();
    }

    /// <summary>True when the platform has taken over ending the game.</summary>
    public static bool Exit()
    {
        Tell(KestLogLevel.Info, $"Exit: {state}");
        return KestAppTool.userAgent?.Exit() ?? false;
    }

    private static void OnUserAgentLoginSucc(string userId, string loginData)
    {
        if (KestAppTool.userAgentId == "") KestLog.Error($"{oldBridge}userAgentId");
        if (KestAppTool.userAgent?.userProfile is null) KestLog.Error($"{oldBridge}userProfile");
        Tell(KestLogLevel.Info, $"OnUserAgentLoginSucc called: userId={userId}, {state}");
        if (UserGlobalServer.instance == null || DataUser.instance is null)
            KestLog.Info("UserAgentTool.OnUserAgentLoginSucc, userServer or userData is not init, maybe sdk is auto login");
        else SignIn(userId, loginData);
    }

    private static void SignIn(string userId, string loginData) =>
        UserGlobalServer.UserAgentSignIn(KestAppTool.userAgentPlatformName, userId, loginData).AddRspSucc(OnSignedIn).AddRspFail(OnRefused);

    private static void OnSignedIn(IKestRequest request)
    {
        Enter(LoginState_LoginOK, request.rspCode);
        TellSignIn(KestLogLevel.Info, "UserAgentSignIn succ");
    }

    private static void OnRefused(IKestRequest request)
    {
        Enter(LoginState_LoginCheckFail, request.rspCode);
        TellSignIn(KestLogLevel.Error, "UserAgentSignIn-api fail");
    }

    private static void OnUserAgentLoginFail(string message)
    {
        Enter(LoginState_SDKFail, RspCode.UserError_UserAgentSDKCallFail);
        Tell(KestLogLevel.Error, $"OnUserAgentLoginFail called: {message}");
    }

    private static void OnUserAgentLoginCancel()
    {
        Enter(LoginState_SDKFail, RspCode.UserError_UserAgentSDKCallFail);
        Tell(KestLogLevel.Error, "OnUserAgentLoginCancel called", "OnUserAgentLoginCancel called ");
    }

    private static void OnUserAgentLoginFailNotice(string message) =>
        Tell(KestLogLevel.Error, $"OnUserAgentLoginFailNotice called: {message}");

    private static void OnUserAgentLogout()
    {
        Tell(KestLogLevel.Info, $"OnUserAgentLogout called: current {state}. next-state is NoLogin");
        var next = userAgentLoginState == LoginState_LogoutWaiting ? proactivelyLogOutSuccCallback : GameClient.SignOutForGame;
        userAgentLoginState = LoginState_NoLogin;
        proactivelyLogOutSuccCallback = null;
        next?.Invoke();
    }

    private static void Enter(int loginState, int code) => (userAgentLoginState, userAgentSignRspCode) = (loginState, code);

    private static void TellSignIn(KestLogLevel level, string how) =>
        Tell(level, $"OnUserAgentLoginSucc call {how}, {outcome}", $"OnUserAgentLoginSucc: call {how}, {outcome}");

    /// <summary>Writes a line into the log and an event into the debug panel.</summary>
    private static void Tell(KestLogLevel level, string line, string? title = null)
    {
        KestLog.Log(level, $"UserAgentTool.{line}");
        KestLogEvent.Event(nameof(UserAgentTool), title ?? line, logEventDetail);
    }
}
