/*
 * Advances shownCount of the speaker's text by real time: BeginTyping sets the full text with no
 * characters shown, OnStep reveals them, and EndTyping completes the line, stops the sound and
 * shows the hint to go on. The speaker has to be set before BeginTyping runs.
 */
namespace Game;

/// <content>Lets the text of a line appear character by character, in real time.</content>
public sealed partial class QXMsgBoxDialog
{
    private const float pace = 0.06f;
    private const float englishPace = 0.03f;

    /// <summary>Whose text appears.</summary>
    private DialogBubble? speaker;

    private float nextDuration, nextAddTimer;
    private bool contextAllShown;

    private void BeginTyping()
    {
        speaker!.textContent.text = item.content;
        speaker.textContent.shownCount = 0;
        speaker.textContinue.SetActive(false);
        nextAddTimer = 0;
        contextAllShown = false;
    }

    protected override void OnStep()
    {
        if (stage is null || item.hide || contextAllShown) return;
        if (!audioSource.isPlaying) audioSource.Play();
        var text = speaker!.textContent;
        nextAddTimer += Time.unscaledStep;
        // A step of 0.1 at a pace of 0.03 shows three characters and carries 0.01 over, so the
        // speed does not depend on the frame rate.
        while (nextAddTimer > nextDuration)
        {
            nextAddTimer -= nextDuration;
            text.shownCount++;
        }
        if (text.shownCount >= text.characterCount) EndTyping();
    }

    private void EndTyping()
    {
        contextAllShown = true;
        speaker!.textContent.shownCount = int.MaxValue;
        speaker.textContinue.SetActive(true);
        audioSource.Stop();
    }
}
