/*
 * Keeps a tab's on or off state, tints it to match and reports changes to its page through
 * onValueChanged. Show sets the state from the info, a press turns it on and has the bar turn the
 * other shown tabs off, and Hide turns it off.
 */
namespace Game;

/// <summary>A tab of the guide bar.</summary>
public sealed class LobbyPageGuideToggleButton : GuideButton
{
    private const float tintTime = 0.15f;
    private static readonly Color grey = new(0.4f, 0.4f, 0.4f);

    /// <summary>What shows whether the tab is on, with its colour in both states.</summary>
    private readonly List<(Graphic graphic, Color on, Color off)> tints = [];

    private Action<bool, bool>? onValueChanged;
    private Func<bool>? onInteractableChanged;

    public bool stateOn { get; private set; }

    protected override void OnCreate()
    {
        base.OnCreate();
        tints.Add((textLabel, textLabel.color, grey.WithAlpha(textLabel.color.a)));
        tints.Add((imageIcon, imageIcon.color, grey.WithAlpha(imageIcon.color.a)));
        // The default colour is fully transparent, so the light vanishes when the tab is off.
        if (imageLight != null) tints.Add((imageLight, imageLight.color, default));
    }

    public void Show(LobbyPageGuideToggleButtonInfo info, float time, float delay)
    {
        Appear(info.name, info.onCheckToDo, time, delay);
        onValueChanged = info.onValueChanged;
        onInteractableChanged = info.onInteractableChanged;
        SetState(info.value);
        // The page is told the starting state even when it is off, with false because no press
        // caused it.
        onValueChanged?.Invoke(info.value, false);
    }

    public override void Hide(float time, float delay)
    {
        base.Hide(time, delay);
        // Comes before the callback is cleared, so that the page still hears that its tab went
        // off.
        TurnOff(isByPress: false);
        onValueChanged = null;
    }

    internal void TurnOff(bool isByPress)
    {
        if (stateOn) onValueChanged?.Invoke(false, isByPress);
        SetState(false);
    }

    private protected override void OnClick()
    {
        // A missing onInteractableChanged counts as consent, as null doesn't equal false. It is
        // asked even when the tab is already on.
        if (!shown || isLocked || onInteractableChanged?.Invoke() == false || stateOn) return;
        QXAudioPlayer.PlayOneShot(QXAudio.UIMenuSwitch);
        SetState(true);
        // The tab that was on reports false before this one reports true.
        LobbyPageGuideLabelBar.instance!.CancelState(this);
        onValueChanged?.Invoke(true, true);
    }

    private void SetState(bool isOn)
    {
        stateOn = isOn;
        foreach (var (graphic, on, off) in tints)
        {
            Tweens.Kill(graphic);
            Tweens.Color(graphic, isOn ? on : off, tintTime).Unscaled();
        }
    }
}
