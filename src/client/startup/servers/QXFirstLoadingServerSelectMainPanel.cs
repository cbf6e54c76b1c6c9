/*
 * Lets the caller wait on a result object: Show returns a fresh one at once, and the buttons fill
 * it in later and set isDone last. Choosing a server goes through
 * QXFirstLoadingServerSelectMsgBox, whose choice only replaces the entry on display. Login then
 * takes the id from that display, so curServerGridPanel holds the present choice.
 */
namespace Game;

/// <summary>Shows the server on which the player is about to log in, and lets him choose another one or sign out.</summary>
public sealed class QXFirstLoadingServerSelectMainPanel : Component
{
    [Authored] public QXFirstLoadingServerSelectGridPanel curServerGridPanel = null!;
    [Authored] public Button buttonLogin = null!;
    [Authored] public Button buttonSignOut = null!;
    [Authored] public Button buttonServerSelect = null!;

    private EntryInfo entryInfo = null!;
    private string lastServerEntryId = "";

    public ServerSelectResult result { get; private set; } = new();

    public ServerSelectResult Show(EntryInfo entryInfo, string lastServerEntryId)
    {
        this.entryInfo = entryInfo;
        this.lastServerEntryId = lastServerEntryId;
        sceneObject.SetActive(true);
        Tweens.Fade(sceneObject.GetOrAdd<CanvasGroup>(), 1, 1).From(Color.clear).Unscaled();
        ShowEntry(MainServerList.FindServerEntry(lastServerEntryId)!);
        return result = new ServerSelectResult();
    }

    public void Hide() => sceneObject.SetActive(false);

    protected override void OnCreate()
    {
        buttonLogin.clicked.Add(OnClickLogin);
        buttonSignOut.clicked.Add(() => GuestWarning.BeforeSignOut(SignOut));
        buttonServerSelect.clicked.Add(OpenList);
        Hide();
    }

    private void ShowEntry(ServerEntryInfo entry) => curServerGridPanel.Init(entry, _ => OpenList());

    /// <summary>
    /// While the tool is open and its time limit is set, a click leads to OpenRealName instead;
    /// isDone stays false and the panel stays up.
    /// </summary>
    private void OnClickLogin()
    {
        if (SimpleAntiAddictionTool.isOpen && SimpleAntiAddictionTool.gamePlayingTimeLimit)
        {
            EngineLog.Info("SimpleAntiAddictionTool.gamePlayingTimeLimit");
            SimpleAntiAddictionTool.OpenRealName();
        }
        else if (curServerGridPanel.Admit(buttonLogin))
        {
            // The id of what is shown: among entries that are recommended alike, a second search could draw another one.
            result.serverEntryId = curServerGridPanel.serverEntryInfo.entryId;
            Finish();
        }
    }

    private void OpenList()
    {
        // Asked for before the box opens, whose list of played servers takes what is loaded and
        // subscribes to the rest.
        MainServerList.LoadUserData();
        QXAudioPlayer.PlayOneShot(QXAudio.UIButtonClick);
        // lastServerEntryId remains what Show was given, so a choice made here doesn't change the
        // last used entry in the list.
        var box = QXFirstLoadingServerSelectMsgBox.ShowWindow(entryInfo, lastServerEntryId);
        box.SetExitCallback(ModalDialogExitCode.Ok, _ => ShowEntry(box.resultServerInfo!));
    }

    private void SignOut()
    {
        QXAudioPlayer.PlayOneShot(QXAudio.UICancel);
        // Set before isDone, so that whoever waits for isDone finds it.
        result.isSignOut = true;
        Finish();
    }

    private void Finish()
    {
        result.isDone = true;
        Hide();
    }
}
