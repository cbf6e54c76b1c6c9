/*
 * Shows the hint of a guide step in one of several text panels, together with two tips that tell
 * the player when input counts. PrepareTexts has to run before the first hint, because it stores
 * the height from which ShowText places a panel. ShowText empties all panels, fills one and fades
 * it in; ShowTips starts the countdown and the delayed tap tip, and ClearHints takes all of it
 * away. Each tween carries the panel or tip it drives as its key, so one can be killed without the
 * other. They run unscaled, so a paused game doesn't hold them up.
 */
using static Game.KestUIGuideInfoMask;

namespace Game;

/// <content>The hint of a step, and the tips that tell how it goes on.</content>
public partial class KestUIGuide
{
    private const float textFadeTime = 0.2f;

    /// <summary>The label of each text panel.</summary>
    [Authored] public Text[] textMain = [];

    [Authored] public CanvasGroup[] canvasGroupTextMain = [];
    [Authored] public SceneObject touchContinueTips = null!;

    /// <summary>Counts the seconds until input is taken.</summary>
    [Authored] public SceneObject inputWaitTips = null!;

    [Authored] public KestTextLocalize inputWaitTipsText = null!;
    [Authored] public int localizeFile = KestLocalization.UI;
    [Authored] public string localizeType = "UIGuide";

    /// <summary>
    /// The local height of panel 0, read once in PrepareTexts. Lower uses it as it is and Upper
    /// mirrors it about zero, so -600 becomes 600.
    /// </summary>
    public float textMainOrignPosY;

    public bool mainTextShown { get; private set; }

    /// <summary>The text of a key, or of "Type.Key".</summary>
    public string GetLangText(string key) => key.Split('.') switch
    {
        [""] => "",
        [var type, var name, ..] => KestLocalization.Get(localizeFile, type, name),
        _ => KestLocalization.Get(localizeFile, localizeType, key),
    };

    public void ShowText(string textKey, TextPosition position, float postionYAdjust, int panelIdx, KestUIGuideInfoVoicePlay? voicePlay)
    {
        if (voicePlay is not null)
        {
            KestUISoundPlayer.Stop();
            KestUISoundPlayer.Play(voicePlay.name);
        }
        // The last hint may have used another panel, so all are cleared. HideText also resets
        // mainTextShown, which is why the flag is set after it.
        HideText();
        mainTextShown = true;
        if (!HasPanel(panelIdx)) EngineLog.Error("Panel does not exist!");
        // A wrong index is logged but still shows the hint, in panel 0.
        var index = HasPanel(panelIdx) ? panelIdx : 0;
        textMain[index].text = GetLangText(textKey);
        var baseY = position switch
        {
            TextPosition.Lower => textMainOrignPosY,
            TextPosition.Upper => -textMainOrignPosY,
            _ => 0,
        };
        // With a resting height of -600, Upper and an adjustment of -50, the panel lands at 550.
        Reveal(canvasGroupTextMain[index], baseY + postionYAdjust);
    }

    public void HideText()
    {
        foreach (var panel in canvasGroupTextMain) panel.sceneObject.SetActive(false);
        foreach (var label in textMain) label.text = "";
        mainTextShown = false;
    }

    /// <summary>Takes the hint of a panel and both tips away.</summary>
    internal void ClearHints(int panelIdx)
    {
        // The same fallback as in ShowText, so a wrong index clears the panel that was really
        // used.
        var index = HasPanel(panelIdx) ? panelIdx : 0;
        // A fade still running would raise the alpha again after it is set to 0.
        Tweens.Kill(canvasGroupTextMain[index]);
        canvasGroupTextMain[index].alpha = 0;
        textMain[index].text = "";
        HideTip(touchContinueTips);
        HideTip(inputWaitTips);
    }

    /// <summary>Shows the tips of a step that waits for input: a countdown while it takes none yet, then that any tap will do.</summary>
    internal void ShowTips(KestUIGuideInfoMask mask, KestUIGuideInfoCondition leave)
    {
        foreach (var tip in (SceneObject[])[touchContinueTips, inputWaitTips]) tip.Find("Mask")?.SetActive(mask.inputWaitTipsShowMaskPanel);
        // Both tips use the same seconds, so where both apply the tap tip appears as the countdown
        // runs out.
        if (mask.inputAction == KestUIGuideInputActionType.TouchAnywhere) ShowContinueTip(leave.seconds);
        if (leave.value != "") CountDown(leave.seconds);
    }

    private void ShowContinueTip(float delay)
    {
        // The tip is the key of the pending call, so HideTip can cancel it before it pops up in a
        // later step.
        if (delay > 0) Tweens.Call(delay, () => touchContinueTips.SetActive(true)).Unscaled().Id(touchContinueTips);
        else touchContinueTips.SetActive(true);
    }

    private void CountDown(float seconds)
    {
        // Rounding up makes 2.1 seconds read 3, and 0 is reached only at the very end.
        void ShowLeft(float left) => inputWaitTipsText.Refresh(Numbers.Text(MathF.Ceiling(left)));
        inputWaitTips.SetActive(true);
        ShowLeft(seconds);
        // The seconds are both start value and duration; with linear easing the value is thus the
        // time left.
        Tweens.Value(seconds, 0, seconds, ShowLeft).Ease(Ease.Linear).Unscaled().Id(inputWaitTips)
            .OnDone(() => inputWaitTips.SetActive(false));
    }

    private void PrepareTexts()
    {
        foreach (var panel in canvasGroupTextMain) panel.alpha = 0;
        touchContinueTips.SetActive(false);
        inputWaitTips.SetActive(false);
        textMainOrignPosY = canvasGroupTextMain[0].sceneObject.localPosition.y;
    }

    /// <summary>
    /// Checks the labels alone, yet the index is used on canvasGroupTextMain too, so both arrays
    /// must match in length and order.
    /// </summary>
    private bool HasPanel(int panelIdx) => panelIdx >= 0 && panelIdx < textMain.Length;

    private static void Reveal(CanvasGroup panel, float y)
    {
        panel.sceneObject.localPosition = panel.sceneObject.localPosition with { y = y };
        panel.alpha = 0;
        panel.sceneObject.SetActive(true);
        Tweens.Kill(panel);
        Tweens.Fade(panel, 1, textFadeTime).Unscaled();
    }

    private static void HideTip(SceneObject tip)
    {
        Tweens.Kill(tip);
        tip.SetActive(false);
    }

    protected override void OnDestroy()
    {
        Tweens.Kill(touchContinueTips);
        Tweens.Kill(inputWaitTips);
    }
}
