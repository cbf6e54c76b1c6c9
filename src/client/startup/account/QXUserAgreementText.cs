namespace Game;

/// <summary>Makes a text the link to the user agreement and the privacy policy.</summary>
public sealed class QXUserAgreementText : Component
{
    public void OnClick()
    {
        QXMsgBoxUserAgreement.ShowWindow(showOrAgree: true);
        QXAudioPlayer.PlayOneShot(QXAudio.UIButtonClick);
    }

    protected override void OnCreate() => sceneObject.GetOrAdd<Button>().clicked.Add(OnClick);
}
