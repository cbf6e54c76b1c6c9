namespace Game;

/// <summary>Base of the dialogs that ask which role is to be played; the only way out of them is an answer.</summary>
public abstract class RoleBox : KestModalDialog
{
    [Authored] public SceneObject mainPanel = null!;

    public UserSelectResult result { get; private set; } = new();

    public virtual UserSelectResult Init(ServerEntryInfo serverEntryInfo) => result = new UserSelectResult();

    protected static UserSelectResult Open(string name, ServerEntryInfo entry) =>
        ((RoleBox)KestModalDialogManager.ShowWindow(name)!).Init(entry);

    protected void Pick(string userId)
    {
        QXAudioPlayer.PlayOneShot(QXAudio.UIButtonClick);
        result.userId = userId;
        result.isDone = true;
        Exit(ModalDialogExitCode.Ok);
    }
}
