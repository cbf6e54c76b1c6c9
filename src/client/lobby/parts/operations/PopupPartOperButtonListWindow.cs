/*
 * Shows a row of part operations in a dialog of its own, found by the class name. ShowWindow opens
 * and places it but leaves the row alone, so the caller has to follow with Init.
 */
namespace Game;

/// <summary>A pop-up with nothing but the operations of a part.</summary>
public class PopupPartOperButtonListWindow : KestModalDialogPopup
{
    private const string dialog = nameof(PopupPartOperButtonListWindow);

    [Authored] public PartInfoOperButtonList operButtonList = null!;

    public static PopupPartOperButtonListWindow? ShowWindow(Vector2 screenPoint, bool upperOrDownInScreen)
    {
        // An open window is closed first, so the dialog is shown anew at the new point.
        if (KestModalDialogManager.IsWindowInShown(dialog)) HideWindow();
        // Null if no window of this class comes back; callers must allow for that.
        var window = KestModalDialogManager.ShowWindow(dialog) as PopupPartOperButtonListWindow;
        window.Living()?.Show(screenPoint, upperOrDownInScreen);
        return window;
    }

    public static void HideWindow() => KestModalDialogManager.ExitWindow(dialog, ModalDialogExitCode.Close);

    public void Init(PartInfoPanel panelPartInfo, OperButtonInfo[]? buttonInfos) => operButtonList.Show(panelPartInfo, buttonInfos);
}
