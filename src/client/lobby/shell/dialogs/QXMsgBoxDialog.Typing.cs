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
        (speaker!.textContent.text, speaker.textContent.shownCount) = (item.content, 0);
        speaker.textContinue.SetActive(false);
        (nextAddTimer, contextAllShown) = (0, false);
    }

    protected override void OnStep()
    {
        if (stage is null || item.hide || contextAllShown) return;
        if (!audioSource.isPlaying) audioSource.Play();
        var text = speaker!.textContent;
        for (nextAddTimer += Time.unscaledStep; nextAddTimer > nextDuration; nextAddTimer -= nextDuration) text.shownCount++;
        if (text.shownCount >= text.characterCount) EndTyping();
    }

    private void EndTyping()
    {
        (contextAllShown, speaker!.textContent.shownCount) = (true, int.MaxValue);
        speaker.textContinue.SetActive(true);
        audioSource.Stop();
    }
}
