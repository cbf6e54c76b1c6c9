namespace Game;

/// <summary>A button of the guide bar that does something at once, such as the way back.</summary>
public sealed class LobbyPageGuideDirectButton : GuideButton
{
    /// <summary>Empty while it is hidden.</summary>
    private SPageLabelButtonInfo info;

    public void Show(SPageLabelButtonInfo info, float time, float delay)
    {
        Appear(info.name, info.onCheckToDo, time, delay);
        this.info = info;
        Refresh();
    }

    /// <summary>Lets it show again what it can do now.</summary>
    public void Refresh() => info.onShow?.Invoke(this);

    public override void Hide(float time, float delay)
    {
        base.Hide(time, delay);
        info = default;
    }

    private protected override void OnClick()
    {
        if (!shown || isLocked) return;
        if (info.audio != QXAudio.None) QXAudioPlayer.PlayOneShot(info.audio);
        info.onClick?.Invoke(button);
    }
}
