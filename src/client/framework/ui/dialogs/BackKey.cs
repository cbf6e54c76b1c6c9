namespace Game;

/// <summary>What the back key does first in every scene.</summary>
public static class BackKey
{
    /// <summary>Closes what lies on top, texts before dialogs; false when nothing waits for the player.</summary>
    public static bool CloseTop()
    {
        var hadText = KestPopupTextWindow.Dismiss() | KestPopupFixWindow.Dismiss() | KestPopupFixWidthWindow.Dismiss()
            | KestPopupHyperFixWidthWindow.Dismiss() | KestPopupHyperFixWidthLongWindow.Dismiss();
        if (hadText) return true;
        if (!KestModalDialogManager.inModel) return false;
        KestModalDialogManager.ExitWindow(ModalDialogExitCode.Close);
        return true;
    }
}
