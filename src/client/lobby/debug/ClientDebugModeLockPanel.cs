/*
 * Collects the button presses in a string and compares it with the configured access code after
 * each one. Every press restarts an idle clock, and OnStep empties the string once that clock
 * passes its limit. A match flashes the splash image and sends the request; the server's answer is
 * only logged here.
 */
namespace Game;

/// <summary>Three hidden buttons; who presses them in the order of the channel's access code asks the server for debug mode.</summary>
public sealed class ClientDebugModeLockPanel : Component
{
    private const float idleSeconds = 2;

    [Authored] public Button button1 = null!, button2 = null!, button3 = null!;

    /// <summary>Flashes when the code was right.</summary>
    [Authored] public Image imageSplash = null!;

    private string key = "";
    private float timer;

    protected override void OnCreate()
    {
        button1.clicked.Add(() => Press('1'));
        button2.clicked.Add(() => Press('2'));
        button3.clicked.Add(() => Press('3'));
        imageSplash.sceneObject.SetActive(false);
    }

    protected override void OnStep()
    {
        timer += Time.unscaledStep;
        if (timer > idleSeconds) (key, timer) = ("", 0);
    }

    private void Press(char digit)
    {
        key += digit;
        timer = 0;
        // A wrong digit stays in the string: with a code of 12, the presses 3, 1, 2 give 312, and
        // a new try must wait out the idle time.
        if (key != KestAppTool.GetAppConfig("DebugAccessCode")) return;
        key = "";
        imageSplash.sceneObject.SetActive(true);
        Tweens.Fade(imageSplash, 0.5f, 0.1f).From(Color.clear).Ease(Ease.Linear).Loops(4, Loop.ThereAndBack).Unscaled()
            .OnDone(() => imageSplash.sceneObject.SetActive(false));
        UserGlobalServer.DebugModeApply()
            .AddRspSucc(_ => KestLog.Info("DebugModeApply Succ"))
            .AddRspFail(_ => KestLog.Info("DebugModeApply Fail"));
    }
}
