namespace Game;

/// <summary>A button of the guide bar that does something at once, such as the way back.</summary>
public sealed class LobbyPageGuideDirectButton : GuideButton
{
    private Action<Button>? onClick;
    private QXAudio audio;

    public void Show(SPageLabelButtonInfo info, float time, float delay)
    {
        Appear(info.name, info.onCheckToDo, time, delay);
        onClick = info.onClick;
        audio = info.audio;
        info.onShow?.Invoke(this);
    }

    public override void Hide(float time, float delay)
    {
        base.Hide(time, delay);
        onClick = null;
    }

    private protected override void OnClick()
    {
        if (!shown || isLocked) return;
        if (audio != QXAudio.None) QXAudioPlayer.PlayOneShot(audio);
        onClick?.Invoke(button);
    }
}
