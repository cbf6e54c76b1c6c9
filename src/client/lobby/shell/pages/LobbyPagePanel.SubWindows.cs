namespace Game;

/// <content>The inner views of a page, each opened over the last.</content>
public partial class LobbyPagePanel
{
    private const int mostSubWindows = 30;

    private readonly List<(string subWindow, object? data)> backupSubWindows = [];

    /// <summary>Empty for the page's main view.</summary>
    public string subWindow { get; protected set; } = "";

    public object? data { get; protected set; }

    /// <summary>Builds the view that <see cref="subWindow"/> names.</summary>
    public virtual void SetupSubWindow() => Offer(nameof(SetupSubWindow));

    public virtual void HideAllSubWindows(float time) => Offer(nameof(HideAllSubWindows), time);
    public virtual void RestoreAllSubWindows(float time) => Offer(nameof(RestoreAllSubWindows), time);

    protected void ClearSubWindowBackupStack() => backupSubWindows.Clear();

    /// <summary>Notes that a sub-window has been opened over the current view.</summary>
    public void ChangeSubWindow(string subWindow, object? data)
    {
        backupSubWindows.Add((this.subWindow, this.data));
        if (backupSubWindows.Count > mostSubWindows) backupSubWindows.RemoveAt(0);
        (this.subWindow, this.data) = (subWindow, data);
        LobbyPageManager.instance!.SavePageSubWindowToCallHistory();
    }

    /// <summary>Returns to the view below, with the page's own bars.</summary>
    public virtual void OnSubWindowClose() => CloseSubWindow(null);

    public virtual void OnSubWindowClose(Action? onMaskCompleteHide) => CloseSubWindow(onMaskCompleteHide);

    /// <summary>Returns to the view below; this form fits the callback of a dialog's exit.</summary>
    public virtual void OnSubWindowClose(KestModalDialog dialog) => OnSubWindowClose();

    private void CloseSubWindow(Action? onMaskCompleteHide)
    {
        (subWindow, data) = backupSubWindows is [.., var below] ? below : ("", null);
        if (backupSubWindows.Count > 0) backupSubWindows.RemoveAt(backupSubWindows.Count - 1);
        LobbyPageManager.instance!.SavePageSubWindowToCallHistory();
        SetupSubWindow();
        ShowUISubWindowMode([.. mainLabelButtonInfo], [.. pageMainToggleInfo], accountStateFlag, showSideButtonPanel, onMaskCompleteHide);
    }
}
