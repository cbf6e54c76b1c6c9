namespace Game;

/// <summary>Leads to the options of the display.</summary>
public sealed class QXOptionDisplayEffectButton : Component
{
    protected override void OnCreate() => sceneObject.GetOrAdd<Button>().clicked.Add(() =>
    {
        QXAudioPlayer.PlayOneShot(QXAudio.UIButtonClick);
        QXMsgBoxDisplayEffectOption.Show();
    });
}
