namespace Game;

/// <summary>
/// The rules for minors, where a channel has them: everybody proves his name, and minors play three hours a day and pay nothing.
/// </summary>
public sealed class SimpleAntiAddictionTool : Component
{
    public const int AgeLimit_Init = -1;
    public const int AgeLimit_Adult = 0;
    public const int AgeLimit_Senior = 1;
    public const int AgeLimit_Junior = 2;
    public const int AgeLimit_Child = 3;
    public const int AgeLimit_Error = 9;

    private const string template = "Platform/SimpleAntiAddictionKitTool";
    private const float dailyMinutes = 180;

    private static SimpleAntiAddictionTool? instance;
    private static bool _isCfgOpen;
    private static bool _aaInit;

    [Authored] public RealNameAuthenticatePanel? panelRealname;
    [Authored] public GameTimeLimitPanel? panelGameTimeLimit;

    static SimpleAntiAddictionTool() =>
        Engine.OnReset(() => _isCfgOpen = _aaInit = gamePlayingTimeLimit = isRealnameAuthenticateSucc = false);

    public static bool isOpen => _isCfgOpen && _aaInit;

    /// <summary>While it is set, the choice of a server asks for the real name instead of logging in.</summary>
    public static bool gamePlayingTimeLimit { get; set; }

    /// <summary>The player of this sign-in has proved his name, or couldn't because the service didn't answer.</summary>
    public static bool isRealnameAuthenticateSucc { get; set; }

    private static bool limitsPlayer => isOpen && DataUser.instance?.rnAgeLimit is AgeLimit_Senior or AgeLimit_Junior or AgeLimit_Child;
    private static bool hasPassed => DataUser.instance is { rnPass: true };

    public static void Init()
    {
        _isCfgOpen = KestAppTool.GetAppConfigBool("SimpleAntiAddiction");
        if (!_isCfgOpen) KestLog.Info("AntiAddiction:SimpleAntiAddiction is disable, skip init");
        if (!_isCfgOpen || _aaInit) return;
        gamePlayingTimeLimit = isRealnameAuthenticateSucc = false;
        if (instance == null && KestResourceLoad.LoadAsset<SceneObject>(template) is { } tool) SceneObject.Instantiate(tool);
        if (instance == null || instance.panelRealname == null || instance.panelGameTimeLimit == null)
        {
            KestLog.Error($"AntiAddiction: {template} doesn't give both panels, so the rules are off");
            return;
        }
        KestLog.Info("AntiAddiction: Init");
        _aaInit = true;
    }

    /// <summary>Begins the check after a sign-in; the start waits for <see cref="isRealnameAuthenticateSucc"/>.</summary>
    public static void Login()
    {
        Init();
        if (!isOpen) return;
        KestLog.Info($"SimpleAntiAddictionTool.Login:{DataUser.instance?.gid} : rnPass={hasPassed}");
        if (hasPassed) isRealnameAuthenticateSucc = true;
        else instance.Living()?.AskForName(allowQuit: false);
    }

    public static void Logout()
    {
        if (!isOpen) return;
        KestLog.Info("SimpleAntiAddictionTool: Logout");
        gamePlayingTimeLimit = isRealnameAuthenticateSucc = false;
    }

    public static void OpenRealName()
    {
        if (!hasPassed) instance.Living()?.AskForName(allowQuit: true);
    }

    /// <summary>Whether the player may pay; a minor is told that he may not, whatever the price.</summary>
    public static bool PayLimitCheck(float price)
    {
        if (limitsPlayer) KestAppTool.SystemUtilsShowMessage("根据国家相关规定，当前您无法使用充值相关功能");
        return !limitsPlayer;
    }

    /// <summary>Ends the game of a minor whose time for the day is used up.</summary>
    public static void GameTimeCheck(float gameTodayMinute)
    {
        const string message = "未成年用户今日游戏时间用尽";
        if (instance == null || !limitsPlayer || gameTodayMinute < dailyMinutes) return;
        instance.panelGameTimeLimit!.Show(message);
        KestAppTool.SystemUtilsShowMessage(message);
    }

    /// <summary>Scripts ask it before the player writes; these rules forbid that to nobody.</summary>
    public static bool ChatLimitCheck() => true;

    /// <summary>Scripts call it after a payment; these rules keep no count, since minors pay nothing.</summary>
    public static void OnPaySucc(float price) { }

    public void OnRealNameAuthenticateSucc() => isRealnameAuthenticateSucc = true;

    protected override void OnCreate()
    {
        instance = this;
        panelRealname.Living()?.sceneObject.SetActive(false);
        panelGameTimeLimit.Living()?.sceneObject.SetActive(false);
        sceneObject.KeepAcrossScenes();
    }

    private void AskForName(bool allowQuit) =>
        panelRealname.Living()?.Show(OnRealNameAuthenticateSucc, allowQuit, RealNameAuthenticatePanel.slideSeconds);
}
