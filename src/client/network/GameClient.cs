namespace Game;

/// <summary>
/// The one connection to the game's server: it owns the socket and the request managers, logs in, and gathers what goes wrong.
/// </summary>
public sealed partial class GameClient : Component
{
    private const string module = nameof(GameClient);

    private static GameClient? _instance;

    private KestSocketIOClient _ioClient = null!;
    private KestRTRequestManager _rtReqMgr = null!;
    private KestANRequestManager _anReqMgr = null!;
    private readonly LoadTaskQueue _loginTaskList = new(checkIOState: true);
    private LoginState _loginState;

    static GameClient() => Engine.OnReset(() =>
    {
        _instance = null;
        urListMD5 = urdataTime = "";
        SetCallback(null, null, null);
        ResetErrorRules();
    });

    /// <summary>Which updated content the game has; the heartbeat tells the server.</summary>
    public static string urListMD5 { get; set; } = "";

    public static string urdataTime { get; set; } = "";

    public static bool exists => _instance != null;
    public static KestSocketIOClient IOClient => _instance!._ioClient;
    public static KestRTRequestManager RTRequestManager => _instance!._rtReqMgr;
    public static KestANRequestManager ANRequestManager => _instance!._anReqMgr;
    public static SceneObject hostObject => _instance!.sceneObject;
    public static bool isConnectionOK => _instance != null && IOClient.isConnetOK;

    public static bool isInWaiting =>
        exists && (RTRequestManager.inRspWaiting || ANRequestManager.inRspWaiting || KestNetworkTime.requestState == RspState.Waiting);

    public static LoginState loginState => _instance == null ? LoginState.Init : _instance._loginState;
    public static bool isLoginOK => loginState == LoginState.OK;
    public static bool isLoginError => _instance == null || loginState == LoginState.Error;
    public static float loginProgress => _instance == null ? 0 : _instance._loginTaskList.progress;

    /// <summary>The player is logged in or on his way there.</summary>
    internal static bool isLoginBegun => loginState is LoginState.Logining or LoginState.OK;

    private static string userId => ClientIdentity.record.id;

    /// <summary>The player's actions may be sent.</summary>
    public static bool allowDataAPI => isLoginBegun && !_instance!.hasError;

    /// <summary>Lets the scene work out anew what it shows, after each login; false when that fails.</summary>
    public static Func<string, bool>? onGameRecalc { get; set; }

    public static Action<string>? onUserSignOut { get; set; }
    public static Action? onBeforeQuitClose { get; set; }

    public static void Create()
    {
        if (_instance == null) new SceneObject(module).Add<GameClient>();
    }

    /// <summary>Makes a socket that can then be connected.</summary>
    public static void Init()
    {
        IOClient.Init();
        KestNetworkTime.Init();
    }

    public static void SetCallback(Func<string, bool>? onGameRecalc, Action<string>? onUserSignOut, Action? onBeforeQuitClose)
    {
        GameClient.onGameRecalc = onGameRecalc;
        GameClient.onUserSignOut = onUserSignOut;
        GameClient.onBeforeQuitClose = onBeforeQuitClose;
    }

    public static void Close() => IOClient.Close();
    public static void Free() => IOClient.Free();

    /// <summary>The envelope with which the body of every event begins.</summary>
    public static Json GenReqJson()
    {
        var user = QXWorldData.user;
        var body = new Json { { "v", QXConst.version } };
        if (userId != "") body.Add("id", userId);
        if (user.token != "") body.Add("token", user.token);
        ClientIdentity.AddUserAgent(body);
        if (user.roleName != "") body.Add("roleName", user.roleName);
        ClientIdentity.AddMarks(body, user.robot, user.super);
        if (!user.isNormalUser) body.Add("gid", ClientIdentity.record.gid);
        return body;
    }

    protected override void OnCreate()
    {
        _instance = this;
        sceneObject.KeepAcrossScenes();
        SecurityCfg.Init();
        var settings = ServerINI.instance;
        _ioClient = KestSocketIOClient.Create("MainSocketIO", sceneObject);
        _ioClient.onConnected = OnConnected;
        _ioClient.onDisconnected = OnDisconnected;
        _ioClient.onBeforQuitClose = OnBeforeQuit;
        _rtReqMgr = KestRTRequestManager.Create(_ioClient, sceneObject);
        var queueCountToWait = settings.GetInt("ANRequest.QueueCountToWait", -1);
        var timeToWait = settings.GetFloat("ANRequest.TimeToWait", -1);
        _anReqMgr = KestANRequestManager.Create(_ioClient, queueCountToWait, timeToWait, sceneObject);
        KestNetworkTime.Create(_ioClient, sceneObject);
        Restart(LoginState.Init);
    }

    protected override void OnStep()
    {
        if (_loginState == LoginState.Init) return;
        StepLogin();
        if (hasError) GatherErrors();
        if (_loginState == LoginState.NoLogin && isConnectionOK) BeginLogin();
        if (_loginState == LoginState.Error && _errorHandlingType == ErrorHandlingType.AutoRelogin) CountRelogin();
    }

    private void OnConnected()
    {
        KestLog.Debug($"GameClient: OnIOClientConnected, _loginState={_loginState}, _errorHandlingType={_errorHandlingType}");
        var mayGoOn = _errorHandlingType is ErrorHandlingType._None or ErrorHandlingType.AutoRelogin;
        if (_loginState == LoginState.Error && mayGoOn) Restart(LoginState.NoLogin);
    }

    private void OnDisconnected()
    {
        KestLog.Debug($"GameClient: OnIOClientDisconnected, _loginState={_loginState}, _errorHandlingType={_errorHandlingType}");
        if (isLoginBegun)
        {
            _loginState = LoginState.Error;
            (_errRspCode, _errorMsg) = (RspCode.NoConnection, RspCode.GetMsg(RspCode.NoConnection));
            ChooseHandling();
        }
        _ioClient.ClearAck(callback: true);
    }

    private void OnBeforeQuit()
    {
        KestAppTool.AnalyticsEvent(KestAnalyticsServerInterface.Event_Logout);
        onBeforeQuitClose?.Invoke();
        _anReqMgr.Flush();
        if (isLoginBegun) UserAPI.LogOut();
    }

    /// <summary>Gives up all that is under way and forgets every error.</summary>
    private void Restart(LoginState state)
    {
        _loginState = state;
        _loginTaskList.Clear();
        _rtReqMgr.Clear();
        _anReqMgr.Clear();
        KestNetworkTime.Clear();
        FullScreenBlockController.Clear();
        ClearErrors();
    }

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
