namespace Game;

/// <summary>Stops a battle while the connection or the login is lost, and tells why; it only watches between Show and Hide.</summary>
public sealed class NetProblemGameStop : Component
{
    /// <summary>Seconds that an error may last without being shown.</summary>
    private const float patience = 0.1f;

    /// <summary>A battle can ask for the panel before its scene has made it.</summary>
    private static bool isWanted;

    [Authored] public SceneObject panelErrorMain = null!, panelReloginWaiting = null!, panelQuit = null!;
    [Authored] public Button? buttonQuit;
    [Authored] public Text? textErrMsg;

    private float timer;

    /// <summary>Held for as long as the error is shown.</summary>
    private KestTimeScaleSetting? timeScaleSetting;

    static NetProblemGameStop() => Engine.OnReset(() => (instance, isWanted) = (null, false));

    public static NetProblemGameStop? instance { get; private set; }
    public static bool isInError => instance != null && instance.errorShown;

    public bool errorShown => timeScaleSetting is not null;

    private static bool isOffline => !GameClient.isConnectionOK || !GameClient.isLoginOK;
    private static bool isLoginUnderWay => GameClient.loginState is LoginState.Logining or LoginState.NoLogin;

    public static void Show() => Watch(true);
    public static void Hide() => Watch(false);

    /// <summary>Looks at once and without patience, before the result of a battle is sent.</summary>
    public static void EndErrorCheck()
    {
        if (instance == null) return;
        if (!isOffline) instance.Resume();
        else if (!instance.errorShown)
            instance.Stop(
                showWaiting: isLoginUnderWay || IsHandled(ErrorHandlingType.AutoRelogin),
                showQuit: IsHandled(ErrorHandlingType.ReturnToFirstMenu));
    }

    /// <summary>What the button of an error does; a running battle is lost.</summary>
    internal static void ReturnToFirstMenu()
    {
        QXAudioPlayer.PlayOneShot(QXAudio.UIButtonClick);
        QXAudioPlayer.ResetBGM();
        ScreenLoading.GotoFirstLoading(async: true);
        QXBattleClear.instance.Living()?.ClearForce();
    }

    protected override void OnCreate()
    {
        instance = this;
        sceneObject.localPosition = default;
        panelErrorMain.SetActive(false);
        buttonQuit.Living()?.clicked.Add(ReturnToFirstMenu);
        sceneObject.SetActive(isWanted && Common.isInBattle);
    }

    protected override void OnStep()
    {
        timer = isOffline ? timer + Time.unscaledStep : 0;
        // Asked in every frame: a new login can fail for good, and the player then needs the button.
        var relogin = GameClient.errorRspCodeAllowRelogin || isLoginUnderWay;
        if (timer > patience) Stop(showWaiting: relogin, showQuit: !relogin);
        else Resume();
    }

    protected override void OnDestroy()
    {
        if (timeScaleSetting is not null) KestTimeScaleManager.Unset(timeScaleSetting);
    }

    private static void Watch(bool yes)
    {
        isWanted = yes;
        instance.Living()?.sceneObject.SetActive(yes);
    }

    private static bool IsHandled(ErrorHandlingType handling) =>
        GameClient.loginState == LoginState.Error && GameClient.errorHandlingType == handling;

    private void Stop(bool showWaiting, bool showQuit)
    {
        timeScaleSetting ??= KestTimeScaleManager.Set(0);
        panelErrorMain.SetActive(true);
        panelReloginWaiting.SetActive(showWaiting);
        panelQuit.SetActive(showQuit);
        if (textErrMsg == null) return;
        textErrMsg.text = GameClient.errorMsg;
        textErrMsg.sceneObject.SetActive(textErrMsg.text != "");
    }

    private void Resume()
    {
        if (timeScaleSetting is null) return;
        KestTimeScaleManager.Unset(timeScaleSetting);
        timeScaleSetting = null;
        panelErrorMain.SetActive(false);
    }
}
