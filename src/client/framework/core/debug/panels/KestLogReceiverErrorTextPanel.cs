/*
 * Puts the latest warning or error into a text field, fades it out and then hides it. Receive
 * shows the tip and schedules Clear, and all the timers carry this object as their id, so that a
 * newer tip, switching off or destruction can cancel them together.
 */
namespace Game;

/// <summary>Shows the latest error for some seconds.</summary>
public class KestLogReceiverErrorTextPanel : KestLogReceiver
{
    private const int longest = 150;
    private const float shownSeconds = 9;
    private const float fadeSeconds = 1;

    /// <summary>What is shown and hidden; its own object unless another is set.</summary>
    [Authored] public SceneObject? errorTips;

    [Authored] public Text? textErrorMsg;

    private SceneObject tips => errorTips.Living() ?? sceneObject;
    /// <summary>
    /// Looks the text up on its own object when none is set or the old one is gone, and keeps what
    /// it finds.
    /// </summary>
    private Text text => textErrorMsg = textErrorMsg.Living() ?? sceneObject.Get<Text>()!;

    protected override void OnCreate() => Clear();

    protected override void OnDestroy() => Tweens.Kill(this);

    public override void SetReceiveEnable(bool receiveEnable)
    {
        base.SetReceiveEnable(receiveEnable);
        if (!receiveEnable) Tweens.Kill(this);
        text.text = "";
        tips.SetActive(receiveEnable);
    }

    private protected override void Receive(LogType type, string msg, string stackTrace)
    {
        if (type != LogType.Log) ShowTip(type, msg);
        Tweens.Call(shownSeconds + fadeSeconds, Clear).Id(this);
    }

    private void ShowTip(LogType type, string msg)
    {
        // Cancels the earlier tip's fade and Clear, which would otherwise cut the new one short.
        Tweens.Kill(this);
        tips.SetActive(true);
        text.text = LogNoteButton.Cut($"Bug found: {type},{msg}", longest);
        text.color = type == LogType.Warning ? new Color(1, 235 / 255f, 4 / 255f) : Color.red;
        // The fade runs from second 9 to second 10, just when the Clear scheduled by Receive is
        // due.
        Tweens.Fade(text, 0, fadeSeconds).Delay(shownSeconds).Id(this);
    }

    private void Clear()
    {
        text.text = "";
        tips.SetActive(false);
    }
}
