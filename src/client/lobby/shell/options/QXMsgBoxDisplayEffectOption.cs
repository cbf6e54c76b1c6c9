namespace Game;

/// <summary>Opens and closes the dialog with the options of the display.</summary>
public static class QXMsgBoxDisplayEffectOption
{
    private const string dialog = "MessageBoxDisplayEffectOption";

    public static void Show()
    {
        if (KestModalDialogManager.IsWindowInShown(dialog)) Hide();
        KestModalDialogManager.ShowWindow(dialog);
    }

    public static void Hide() => KestModalDialogManager.ExitWindow(dialog, ModalDialogExitCode.Close);
}
