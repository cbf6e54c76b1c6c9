namespace Game;

/// <summary>A guest who signs out loses his account for good, so he is asked first.</summary>
internal static class GuestWarning
{
    internal static void BeforeSignOut(Action signOut)
    {
        if (DataUser.instance is not { isGuest: true })
        {
            signOut();
            return;
        }
        ((KestMessageBox)KestModalDialogManager.ShowWindow("MessageBoxFirstLoadingYesNo")!)
            .ShowMsgWithText(KestLocalization.GetUI("User", "GuestSignOutMsg"))
            .ShowYes("OK")
            .ShowNo("Cancel")
            .SetExitCallback(ModalDialogExitCode.Yes, _ => signOut());
    }
}
