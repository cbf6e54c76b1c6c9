/*
 * Shows a popup whose content is set in two steps: ShowWindow opens it, then the caller must pass
 * the operations to Init. A list already open is closed first.
 */
namespace Game;

/// <summary>The window with the operations for which a row has no room.</summary>
public class PopupOperButtonListWindow : KestModalDialog
{
    private const string dialog = nameof(PopupOperButtonListWindow);

    [Authored] public OperButtonList operButtonList = null!;

    public static PopupOperButtonListWindow? ShowWindow()
    {
        if (KestModalDialogManager.IsWindowInShown(dialog)) HideWindow();
        return KestModalDialogManager.ShowWindow(dialog) as PopupOperButtonListWindow;
    }

    public static void HideWindow() => KestModalDialogManager.ExitWindow(dialog, ModalDialogExitCode.Close);

    /// <summary>
    /// The buttons get the caller's parentWindow and srcObject, so their refresh reaches those
    /// objects and not this popup.
    /// </summary>
    public void Init(
        SceneObject template, SceneObject? parentWindow, SceneObject? srcObject, OperButtonInfo[]? infos,
        object? data1, object? data2, object? data3) =>
        operButtonList.Show(template, parentWindow, srcObject, infos, data1, data2, data3);
}
