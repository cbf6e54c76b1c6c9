namespace Game;

/// <summary>Base of the windows that slide in over a map, each as a sub-window of the current page.</summary>
public abstract class MapWindow : KestModalDialog
{
    [Authored] public SceneObject mainPanel = null!;

    protected static LobbyPagePanel page => LobbyPageManager.CurPage!;

    public override void Show(float animTime)
    {
        base.Show(animTime);
        SideSlide.In(this, mainPanel, animTime);
    }

    public override void Hide(float animTime) => SideSlide.Out(this, mainPanel, animTime);

    /// <summary>Shows a window with the lobby's bars for it.</summary>
    protected static T Open<T>(string template, string currencies, params SPageLabelButtonInfo[] buttons) where T : MapWindow
    {
        page.ShowUIAuto(buttons, currencies, showSideButtonPanel: false);
        return (T)QXLobbyMain.pageMDManager.Show(template)!;
    }

    /// <summary>Closing the window returns the page to the view below.</summary>
    protected void ReturnToPageOnClose() => SetExitCallback(ModalDialogExitCode.Close, page.OnSubWindowClose);

    protected static SPageLabelButtonInfo CloseButton(QXAudio sound) =>
        new("Close", _ => QXLobbyMain.pageMDManager.Exit(ModalDialogExitCode.Close), null, sound);

    /// <summary>The button that leads to a page; none where the game lacks the page.</summary>
    protected static SPageLabelButtonInfo[] ButtonTo(string pageName) =>
        LobbyPageManager.HasPage(pageName) ? [new(pageName, _ => QXLobbyMain.pageManager.Show(pageName))] : [];
}
