namespace Game;

/// <summary>What the back key does first in every scene.</summary>
public static class BackKey
{
    /// <summary>Something lies over the whole screen until a request has ended or the connection is back.</summary>
    private static bool isBlocked => FullScreenBlockController.coversScreen || NetProblemGameStop.isInError;

    /// <summary>
    /// Closes what lies on top, texts before dialogs; false when nothing waits for the player. What is blocked stays as it is.
    /// </summary>
    public static bool CloseTop()
    {
        if (isBlocked) return true;
        var hadText = KestPopupTextWindow.Dismiss() | KestPopupFixWindow.Dismiss() | KestPopupFixWidthWindow.Dismiss()
            | KestPopupHyperFixWidthWindow.Dismiss() | KestPopupHyperFixWidthLongWindow.Dismiss();
        if (hadText) return true;
        if (!KestModalDialogManager.inModel) return false;
        KestModalDialogManager.ExitWindow(ModalDialogExitCode.Close);
        return true;
    }
}
