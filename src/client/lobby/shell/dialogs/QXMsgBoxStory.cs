/*
 * Waits for startDelay, then reveals the story character by character in real time, with a typing
 * sound. OnStep and taps both go through Reveal, which calls SetAllShown once the end is reached;
 * from then on a tap closes the window. Until the delay has passed, taps are ignored as well.
 */
namespace Game;

/// <summary>Types a story over the whole screen; a tap completes the paragraph, and at the end closes the box.</summary>
public sealed class QXMsgBoxStory : Component, IPointerDown
{
    private const float startDelay = 0.7f;
    private const float quitDelay = 2.5f;
    private const float quitFadeTime = 0.25f;
    private const float pace = 0.06f;
    private const float englishPace = 0.03f;

    [Authored] public Text textContent = null!;
    [Authored] public SceneObject textContinue = null!;
    [Authored] public Button? buttonQuit;

    /// <summary>The sound of typing.</summary>
    [Authored] public AudioSource audioSource = null!;

    private float nextDuration, nextAddTimer, delayTimer;
    private bool contextAllShown;

    public void Init(string name)
    {
        sceneObject.uiRect!.Fill();
        textContent.text = KestLocalization.Get(Common.Story, "Default", name);
        textContent.shownCount = 0;
        delayTimer = startDelay;
        nextAddTimer = 0;
        nextDuration = KestLocalization.langEigen == "En" ? englishPace : pace;
        audioSource.mute = !SystemOptionHelper.soundEnable;
        // This has to come before the fade below, as it kills the tweens with this id and hides
        // the button, which the fade's OnStart shows again after 2.5 seconds.
        SetAllShown(false);
        if (buttonQuit == null) return;
        Tweens.Fade(buttonQuit.sceneObject.GetOrAdd<CanvasGroup>(), 1, quitFadeTime).From(0).Delay(quitDelay).Unscaled().Id(this)
            .OnStart(() => buttonQuit.sceneObject.SetActive(true));
    }

    public void OnPointerDown(PointerEvent e)
    {
        if (delayTimer > 0) return;
        if (contextAllShown)
        {
            KestModalDialogManager.ExitWindow(ModalDialogExitCode.Ok);
            return;
        }
        // For "Ab", a line feed and "Cd" with one character shown, the search stops at index 2,
        // the line feed, and Reveal(2) shows "Ab".
        var end = textContent.shownCount;
        while (end < textContent.characterCount && !IsLineFeed(end)) end++;
        nextAddTimer = 0;
        Reveal(end);
    }

    protected override void OnStep()
    {
        if (contextAllShown) return;
        delayTimer -= Time.unscaledStep;
        if (delayTimer > 0) return;
        if (textContent.shownCount > 0 && IsLineFeed(textContent.shownCount - 1)) audioSource.Stop();
        else if (!audioSource.isPlaying) audioSource.Play();
        nextAddTimer += Time.unscaledStep;
        // A step shows one character at most: 0.1 seconds at a pace of 0.06 show one and carry
        // 0.04 over.
        if (nextAddTimer <= nextDuration) return;
        nextAddTimer -= nextDuration;
        Reveal(textContent.shownCount + 1);
    }

    /// <summary>
    /// The glyph leads from a character's number to its place in the text. The number must not be
    /// negative, hence the test of shownCount in OnStep.
    /// </summary>
    private bool IsLineFeed(int character) =>
        character < textContent.characterCount && textContent.text[textContent.layout.glyphs[character].index] == '\n';

    private void Reveal(int count)
    {
        textContent.shownCount = count;
        if (count >= textContent.characterCount) SetAllShown(true);
    }

    private void SetAllShown(bool isAllShown)
    {
        contextAllShown = isAllShown;
        textContinue.SetActive(isAllShown);
        audioSource.Stop();
        // Completing the story early also cancels a pending fade, so the quit button does not
        // appear afterwards.
        Tweens.Kill(this);
        buttonQuit.Living()?.sceneObject.SetActive(false);
    }
}
