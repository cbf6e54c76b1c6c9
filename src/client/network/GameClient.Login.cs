namespace Game;

/// <content>Logging in and out; a script says which tasks a login has.</content>
public sealed partial class GameClient
{
    private readonly LoadTaskQueue _loginTaskList = new(checkIOState: true);
    private LoginState _loginState;

    public static LoginState loginState => _instance == null ? LoginState.Init : _instance._loginState;
    public static bool isLoginOK => loginState == LoginState.OK;
    public static bool isLoginError => _instance == null || loginState == LoginState.Error;
    public static float loginProgress => _instance == null ? 0 : _instance._loginTaskList.progress;

    /// <summary>The player is logged in or on his way there.</summary>
    internal static bool isLoginBegun => loginState is LoginState.Logining or LoginState.OK;

    private static string userId => ClientIdentity.record.id;

    /// <summary>
    /// Logs in as soon as there is a connection; for a player who is logged in, the scene only works out anew what it shows.
    /// </summary>
    public static void Login()
    {
        switch (loginState)
        {
            case LoginState.Init:
                _instance!._loginState = LoginState.NoLogin;
                break;
            case LoginState.Error:
                _instance!.Restart(LoginState.NoLogin);
                break;
            case LoginState.OK:
                if (!Recalc()) _instance!.RecordClientError(RspCode.UserDataLoadError, "onGameRecalc error");
                break;
        }
    }

    /// <summary>Fetches all the player's data again.</summary>
    public static void Relogin()
    {
        if (isConnectionOK && loginState == LoginState.OK) _instance!._loginState = LoginState.NoLogin;
    }

    public static void Clear() => _instance!.Restart(LoginState.Init);

    /// <summary>Signs out of the channel's login service first, if the player came through one.</summary>
    public static void SignOutIncludeUserAgent() => UserAgentTool.Logout(SignOutForGame);

    /// <summary>Forgets the account on this device and returns to the first menu.</summary>
    public static void SignOutForGame()
    {
        onUserSignOut?.Invoke(userId);
        Leave();
        DataUser.instance?.SignOutClear();
        SimpleAntiAddictionTool.Logout();
        ScreenLoading.GotoFirstLoading(async: false);
    }

    /// <summary>Returns to the first menu; the account stays signed in.</summary>
    public static void LoginOut()
    {
        Leave();
        ScreenLoading.GotoFirstLoading(async: false);
        KestAppTool.AnalyticsEvent(KestAnalyticsServerInterface.Event_Logout);
    }

    private static void Leave()
    {
        if (isLoginBegun)
        {
            ANRequestManager.Flush();
            UserAPI.LogOut();
            _instance!._loginState = LoginState.Init;
        }
        Free();
    }

    private static bool Recalc() => onGameRecalc?.Invoke(userId) ?? true;

    private void BeginLogin()
    {
        _loginState = LoginState.Logining;
        _loginTaskList.Clear();
        if (DataUser.instance is null) DataUser.LoadLocalData();
        if (userId == "")
        {
            _loginState = LoginState.Init;
            _errRspCode = RspCode.Unknown;
            ScreenLoading.GotoFirstLoading(async: false);
            return;
        }
        KestLuaClient.Call("GameLoader.Login", _loginTaskList);
        _loginTaskList.SetFinish(LogTasksDone, OnLoginTaskFail);
    }

    private void StepLogin()
    {
        _loginTaskList.OnUpdate();
        // The clock can be in doubt just when the last task ends, so this is asked in every frame.
        if (_loginState == LoginState.Logining && _loginTaskList.isAllDone && !clientError && KestNetworkTime.isStateOK) FinishLogin();
    }

    private void LogTasksDone() => KestLog.MDebug(module, $"Login: loginTaskList finish succ: nickName={QXWorldData.user.nickName},"
        + $"ClientError={clientError},KestNetworkTime.isStateOK={KestNetworkTime.isStateOK}");

    private void FinishLogin()
    {
        // The scene shows balances now, and these are 0 for a player who isn't logged in.
        _loginState = LoginState.OK;
        try
        {
            if (Recalc()) return;
            _loginState = LoginState.Logining;
            RecordClientError(RspCode.UserDataLoadError, "");
        }
        catch (Exception error)
        {
            KestLog.MError(module, $"Login: loginTaskList fail:{error.Message}", $"{error.StackTrace}\n{KestLog.LuaStack()}");
            _loginState = LoginState.Error;
            RecordClientError(RspCode.UserDataLoadError, "");
        }
    }

    private void OnLoginTaskFail(ILoadTask task, int code)
    {
        KestLog.MWarning(module,
            $"Login loginTaskList fail: rspCode={code}, msg={task.debugMsg}, GameClient.stateDebugMsg: {stateDebugMsg}");
        loginTaskError = true;
        (_errRspCode, loginTaskErrorRspMsg) = (code, RspCode.GetMsg(code));
    }
}
