namespace Game;

/// <summary>How a dialog was left.</summary>
public enum ModalDialogExitCode
{
    Ok = 1, Yes, No, Close, Cancel, Redirect, Other,
    User1 = 101, User2, User3, User4,
}
