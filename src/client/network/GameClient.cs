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
}
