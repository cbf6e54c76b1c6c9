using KestUI.PopupMenu;

namespace Game;

/// <summary>Opens the panel of a part beside what was tapped; the caller then fills the panel that he gets.</summary>
public static class PartInfoPopupWindow
{
    private const string dialog = "PopupPartInfoWindow";

    /// <param name="yOffset">In half heights of the element, towards the middle of the screen.</param>
    public static PartInfoPanel Show(DataPart? dataPart, UIRect rt, float yOffset)
    {
        var point = KestPopupWindowHelper.GetPopupScreenPointAutoUpperOrLower(out var isUpper, rt, yOffset, 0);
        return Show(dataPart, point.x, point.y, isUpper);
    }

    /// <summary>For a part that isn't known there is only a hint, and the panel stays hidden.</summary>
    public static PartInfoPanel Show(DataPart? dataPart, float x, float y, bool upOrDown)
    {
        // One that lies below other dialogs stays, as these may have been opened from it.
        if (KestModalDialogManager.ExitWindow(dialog, ModalDialogExitCode.Close)) HideHints();
        var point = new Vector2(x, y);
        if (dataPart is { isValid: true })
        {
            var popup = (KestModalDialogPopup)KestModalDialogManager.ShowWindow(dialog)!;
            return popup.Show(point, upOrDown).Get<PartInfoPanel>()!;
        }
        KestPopupFixWidthWindow.ShowMsg(KestLocalization.Get("UnknownPartDesc"), point);
        return KestModalDialogManager.instance!.Get(dialog, inShown: false)!.Get<PartInfoPanel>()!;
    }

    public static void Hide()
    {
        KestLog.MDebug2(nameof(PartInfoPopupWindow), "Hide");
        KestModalDialogManager.ExitWindowIncludeAbove(dialog, ModalDialogExitCode.Close);
        HideHints();
    }

    private static void HideHints()
    {
        KestPopupFixWidthWindow.HideMsg();
        KestPopupMenu.HideAllPopup();
    }
}
