namespace Game;

/// <summary>Closes the window that describes a unit, and ends the step when it is gone.</summary>
public sealed class UIGuideFunction_ClosePopupUnitInfoWindow : KestUIGuideFunction
{
    private const string window = "PopupUnitInfoWindow";

    public override bool LeaveCondition()
    {
        KestModalDialogManager.ExitWindow(window, ModalDialogExitCode.Close);
        return !KestModalDialogManager.IsWindowInShown(window);
    }
}
