using KestUI;

namespace Game;

/// <content>The screens that tell how the game client stands, and the ways out of its errors.</content>
public sealed partial class FullScreenBlockController
{
    private const string faultQuitKey = "AppFaultQuitTime";

    /// <summary>Seconds for which the end by a fatal error counts as just now.</summary>
    private const int faultQuitPause = 5;

    /// <summary>Seconds from a fatal error to the end of the game, and to the next try should it still run then.</summary>
    private const float secondsToQuit = 15, secondsToQuitAgain = 30;

    [Authored] public KestFullScreenBlock logining = null!, connecting = null!, rspWaiting = null!, error = null!;
    [Authored] public Text? errorMsg, textQuitTimer;
    [Authored] public Button? buttonQuit;
    [Authored] public SceneObject? quitApplicationTips;

    /// <summary>Seconds until a fatal error ends the game.</summary>
    private float faultQuitTimer = secondsToQuit;

    private KestFullScreenBlock? shownState;

    /// <summary>Off while a scene tells of the connection by itself.</summary>
    public static bool showGameClientState { get; set; } = true;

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
