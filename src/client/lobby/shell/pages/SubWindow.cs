namespace Game;

/// <summary>A dialog that takes the place of the current page's view, with nothing but "Close" in the label bar.</summary>
/// <param name="name">What the page knows it by.</param>
/// <param name="currencies">The flag of the currency bar.</param>
internal sealed class SubWindow<T>(string name, string dialog, string currencies) where T : KestModalDialog
{
    private static SPageLabelButtonInfo[] buttons => [new("Close", _ => QXLobbyMain.pageMDManager.Exit(ModalDialogExitCode.Close))];

    internal T Open(object? data)
    {
        var page = QXLobbyMain.pageManager.curPage!;
        page.ShowUIAuto(buttons, currencies, showSideButtonPanel: false);
        return Enter(page, data, page.OnSubWindowClose);
    }

    /// <summary>Opens and closes it behind the mask; the callbacks run while the screen is covered.</summary>
    internal void OpenMasked(object? data, Action<T> onShow, Action? onClose)
    {
        var page = QXLobbyMain.pageManager.curPage!;
        page.ShowUISubWindowMode(buttons, currencies, showSideButtonPanel: false,
            () => onShow(Enter(page, data, _ => page.OnSubWindowClose(() => onClose?.Invoke()))));
    }

    private T Enter(LobbyPagePanel page, object? data, ModalDialogExitCallback onClose)
    {
        page.ChangeSubWindow(name, data);
        return (T)QXLobbyMain.pageMDManager.Show(dialog)!.SetExitCallback(ModalDialogExitCode.Close, onClose);
    }
}
