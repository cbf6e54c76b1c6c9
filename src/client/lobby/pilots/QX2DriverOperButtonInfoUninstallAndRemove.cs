/*
 * Tests the price of a dismissal, then asks the player, and only a Yes sends the request. OnClick
 * also stops at a negative seat number and while the request manager isn't ready. Dismiss pauses
 * requests and refreshes the window and its source only if DataAPI returns something other than
 * null.
 */
using KestUI;

namespace Game;

/// <summary>Dismisses a pilot for good, after asking the player.</summary>
public class QX2DriverOperButtonInfoUninstallAndRemove : OperButtonInfo
{
    public QX2DriverOperButtonInfoUninstallAndRemove()
    {
        name = "Uninstall";
        onClick = OnClick;
        onCheck = OnCheck;
    }

    public bool OnCheck(KestButton button) => ((QX2DriverOperButton)button).costs.dismissal.CheckBalance(out button.errorMsg);

    public void OnClick(KestButton button)
    {
        if (!OnCheck(button)) return;
        var own = (QX2DriverOperButton)button;
        if (own.slotId < 0) KestLog.Error("QX2DriverOperButtonInfoUninstallAndRemove: a invalid slotId(<0) is passed ");
        else if (GameClient.ANRequestManager.isReady) Ask(own);
    }

    private static void Ask(QX2DriverOperButton button)
    {
        // The pilot's window is closed before the question is put, so it is gone even if the
        // player cancels.
        KestModalDialogManager.ExitWindow(QX2DriverInfoWindow.dialog, ModalDialogExitCode.Close);
        KestModalDialogManager.ShowWindow_MessageBoxYesNo()?.ShowMsg("DriverRemoveMsg").ShowYes("DriverRemoveConfirm").ShowNo("Cancel")
            .SetExitAudio(ModalDialogExitCode.Yes, nameof(QXAudio.UIDriverUninstall))
            .SetExitCallback(ModalDialogExitCode.Yes, _ => Dismiss(button));
    }

    private static void Dismiss(QX2DriverOperButton button)
    {
        // The price is built anew here from the source, not carried over from the check at the
        // click.
        if (DataAPI.GenericUnits_DriverUninstallAndRemove(button.source.name, button.slotId, button.driver, button.costs.dismissal) is null)
            return;
        button.ClickRspMode_Time(requestPause);
        button.RefreshWindowAndSource();
    }
}
