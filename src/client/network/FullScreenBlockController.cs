using KestUI;

namespace Game;

/// <summary>The layers over the whole screen that keep the player from acting while something has to end first.</summary>
public sealed class FullScreenBlockController : Component
{
    private const string faultQuitKey = "AppFaultQuitTime";

    /// <summary>Seconds for which the end by a fatal error counts as just now.</summary>
    private const int faultQuitPause = 5;

    /// <summary>Seconds from a fatal error to the end of the game, and to the next try should it still run then.</summary>
    private const float secondsToQuit = 15, secondsToQuitAgain = 30;

    /// <summary>Takes all clicks without being seen.</summary>
    [Authored] public KestFullScreenBlock inputBlock = null!;

    /// <summary>Other screens show and hide these themselves.</summary>
    [Authored] public KestFullScreenBlock greyBlockMask = null!, iapGreyBlockMask = null!;

    /// <summary>For requests; it is only seen when the answer takes long.</summary>
    [Authored] public KestFullScreenBlockDelay rspWaitingDelay = null!;

    [Authored] public KestFullScreenBlockDelay blackMask = null!;
    [Authored] public KestFullScreenBlock logining = null!, connecting = null!, rspWaiting = null!, error = null!;
    [Authored] public Text? errorMsg, textQuitTimer;
    [Authored] public Button? buttonQuit;
    [Authored] public SceneObject? quitApplicationTips;

    /// <summary>Seconds until a fatal error ends the game.</summary>
    private float faultQuitTimer = secondsToQuit;

    private KestFullScreenBlock? shownState;

    static FullScreenBlockController() => Engine.OnReset(() => (instance, showGameClientState) = (null, true));

    public static FullScreenBlockController? instance { get; private set; }

    /// <summary>The player sees that he has to wait; the opening of the first battle only keeps his taps away.</summary>
    internal static bool coversScreen => instance != null && instance.sceneObject.children
        .Any(layer => layer.activeInHierarchy && layer != instance.inputBlock.sceneObject);

    /// <summary>What lies below is to stay as it is until something has ended, so keys must not close it either.</summary>
    internal static bool blocksInput => instance != null && instance.inputBlock.shown;

    /// <summary>Off while a scene tells of the connection by itself.</summary>
    public static bool showGameClientState { get; set; } = true;

    /// <summary>Blocks until the request has ended; during a login the screens of the game client do that.</summary>
    /// <param name="hard">Shows at once, not after the delay.</param>
    public static void ShowCommonRspWaitingScreen(IKestRequest r, bool hard = false, float fadeTime = -1, float delayTime = -1)
    {
        if (instance != null && GameClient.loginState is LoginState.OK or LoginState.Init)
            ShowFor(r, instance.rspWaitingDelay, alpha: 1, hard, fadeTime, delayTime);
    }

    public static void ShowBlackMaskScreen(IKestRequest r, float alpha, bool hard = false, float fadeTime = -1, float delayTime = -1)
    {
        if (instance != null) ShowFor(r, instance.blackMask, alpha, hard, fadeTime, delayTime);
    }

    /// <summary>Blocks until the request has ended, also when another reason for the block ends earlier.</summary>
    public static void ShowInputBlockRspWaitingScreen(IKestRequest r)
    {
        if (instance == null || r.isRsp) return;
        var block = instance.inputBlock;
        block.Hold(r);
        WhenEnded(r, _ => block.Living()?.Release(r));
    }

    /// <summary>Keeps the player from acting until the request has ended, and tells him why when that takes long.</summary>
    public static void HoldPlayer(IKestRequest request)
    {
        ShowCommonRspWaitingScreen(request);
        ShowInputBlockRspWaitingScreen(request);
    }

    /// <summary>Blocks all input on behalf of a holder, or ends his block; those of others go on.</summary>
    public static void BlockInput(object holder, bool blocks)
    {
        if (instance == null || instance.inputBlock == null) return;
        if (blocks) instance.inputBlock.Hold(holder);
        else instance.inputBlock.Release(holder);
    }

    /// <summary>Lets the player act again, whatever was waited for.</summary>
    public static void Clear()
    {
        if (instance == null) return;
        instance.inputBlock.Clear();
        instance.rspWaitingDelay.Hide(true);
        instance.blackMask.Hide(true);
        instance.greyBlockMask.Hide();
    }

    protected override void OnCreate()
    {
        instance = this;
        if (buttonQuit == null) return;
        buttonQuit.clicked.Add(OnQuit);
        buttonQuit.sceneObject.SetActive(false);
    }

    /// <summary>A layer serves one request at a time; one that has ended already would never take it away.</summary>
    private static void ShowFor(IKestRequest request, KestFullScreenBlockDelay block, float alpha, bool hard, float fadeTime,
        float delayTime)
    {
        if (block.shown || request.isRsp) return;
        block.Show(alpha, hard, fadeTime, delayTime);
        WhenEnded(request, _ => block.Living()?.Hide(hard, fadeTime, 0));
    }

    private static void WhenEnded(IKestRequest request, Action<IKestRequest> callback) => request.AddRspSucc(callback).AddRspFail(callback);

    /// <summary>False in the first seconds after a fatal error has ended the game.</summary>
    public static bool CheckAppFaultQuitTime() =>
        Preferences.GetText(faultQuitKey) is not { Length: > 0 } saved
        || DeviceClock.now >= KestDateTime.StringToDateTime(saved).AddSeconds(faultQuitPause);

    public static void SaveAppFaultQuitTime() => Preferences.SetText(faultQuitKey, DeviceClock.now.ToStdString());

    protected override void OnStep()
    {
        // A battle shares these screens with the lobby, and can begin while one of them is up.
        if (!showGameClientState && shownState != null) ShowState(null);
        if (!showGameClientState || !GameClient.exists) return;
        var state = GameClient.loginState;
        if (state == LoginState.Error) ShowError();
        else if (!GameClient.isConnectionOK || state == LoginState.NoLogin) ShowState(connecting);
        else if (state == LoginState.Logining) ShowState(logining);
        else if (state == LoginState.OK) ShowState(GameClient.ANRequestManager.inBusy ? rspWaiting : null);
    }

    private void ShowState(KestFullScreenBlock? screen, string message = "")
    {
        if (shownState != screen) shownState.Living()?.Hide();
        shownState = screen;
        screen.Living()?.Show();
        if (errorMsg != null) errorMsg.text = message;
    }

    private void ShowError()
    {
        ShowState(error, GameClient.errorMsg);
        var handling = GameClient.errorHandlingType;
        buttonQuit.Living()?.sceneObject.SetActive(handling == ErrorHandlingType.ReturnToFirstMenu);
        quitApplicationTips.Living()?.SetActive(handling == ErrorHandlingType.FaultForceQuit);
        if (handling == ErrorHandlingType.FaultForceQuit) CountToQuit();
    }

    private void CountToQuit()
    {
        faultQuitTimer -= Time.unscaledStep;
        if (textQuitTimer != null) textQuitTimer.text = Numbers.Text((int)MathF.Ceiling(faultQuitTimer));
        if (faultQuitTimer >= 0) return;
        faultQuitTimer = secondsToQuitAgain;
        SaveAppFaultQuitTime();
        Engine.Quit(-1);
    }

    private static void OnQuit()
    {
        GameClient.Close();
        GameClient.Free();
        NetProblemGameStop.ReturnToFirstMenu();
    }
}
