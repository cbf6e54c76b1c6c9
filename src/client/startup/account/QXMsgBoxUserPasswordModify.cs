/*
 * Changes the password after the player has typed the old one and the new one twice. OnClickModify
 * compares and checks the new entries locally; the old one is only sent along, and a failed
 * request clears the form.
 */
namespace Game;

/// <summary>Changes the password of a registered account.</summary>
public sealed class QXMsgBoxUserPasswordModify : AccountDialog
{
    [Authored] public KestNetButton buttonModify = null!;
    [Authored] public InputField inputPasswordOld = null!;
    [Authored] public InputField inputPassword = null!;
    [Authored] public InputField inputPasswordConfirm = null!;

    private protected override AccountForm form =>
        field ??= new AccountForm(buttonModify, inputPasswordOld, inputPassword, inputPasswordConfirm);

    public static KestModalDialog ShowWindow() => Open<QXMsgBoxUserPasswordModify>("MessageBoxUserPasswordModify");

    public void OnClickModify()
    {
        if (!AccountForm.CheckPassword(inputPassword, inputPasswordConfirm)) return;
        // Digests are sent instead of the typed text, and the new password comes before the old
        // one.
        form.Await(UserGlobalServer.PasswordModify(AccountForm.DigestOf(inputPassword), AccountForm.DigestOf(inputPasswordOld)))
            .AddRspSucc(_ => Succeed())
            .AddRspFail(_ => form.Clear());
    }

    protected override void OnCreate() => form.Connect(OnClickModify, movesOnWhenLeft: false);
}
