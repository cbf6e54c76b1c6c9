namespace Game;

/// <summary>Makes the button of its object open the player's account.</summary>
public sealed class UserInfoButton : Component
{
    protected override void OnCreate() => sceneObject.GetOrAdd<Button>().clicked.Add(OnClick);

    private static void OnClick()
    {
        QXAudioPlayer.PlayOneShot(QXAudio.UIButtonClick);
        QXMsgBoxUserInfo.ShowWindow();
    }
}
