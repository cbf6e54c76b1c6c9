/*
 * Collects phone number, email and password to register an account, and closes with Ok on success.
 * ShowWindow opens the dialog and Init stores which kind of registration it is; OnClickRegister
 * later uses that to choose the server call.
 */
using KestUI;

namespace Game;

/// <summary>Registers a new account, or the guest who is signed in.</summary>
public sealed class QXMsgBoxUserRegister : AccountDialog
{
    [Authored] public KestNetButton buttonRegister = null!;
    [Authored] public InputField inputPhoneNumber = null!;
    [Authored] public InputField inputEmail = null!;
    [Authored] public InputField inputPassword = null!;
    [Authored] public InputField inputPasswordConfirm = null!;
    [Authored] public KestToggle toggle = null!;

    /// <summary>Stays hidden: a name belongs to a role, not to the account.</summary>
    [Authored] public SceneObject? panelNickName;

    private bool newOrGuest;

    /// <summary>
    /// The narrower return type gives access to Check and Send, while AccountDialog clears and
    /// steps the same instance, made on first use.
    /// </summary>
    private protected override RegisterForm form =>
        field ??= new RegisterForm(buttonRegister, inputPhoneNumber, inputEmail, inputPassword, inputPasswordConfirm);

    /// <param name="newOrGuest">True for a new account.</param>
    public static KestModalDialog ShowWindow(bool newOrGuest)
    {
        var box = Open<QXMsgBoxUserRegister>("MessageBoxUserRegister");
        box.Init(newOrGuest);
        return box;
    }

    public void Init(bool newOrGuest)
    {
        this.newOrGuest = newOrGuest;
        panelNickName.Living()?.SetActive(false);
    }

    public override void Show(float animTime)
    {
        base.Show(animTime);
        // Consent has to be given anew at each showing; the change callback is left out because no
        // player made this change.
        toggle.SetValue(false, valueChangeCallback: false);
    }

    public void OnClickRegister()
    {
        // The agreement is checked only once the fields pass, so its hint doesn't appear on top of
        // a field's error.
        if (form.Check() && CheckAgreement(toggle))
            form.Send(newOrGuest ? UserGlobalServer.NewRegister : UserGlobalServer.Register, Succeed);
    }

    protected override void OnCreate() => form.Connect(OnClickRegister, movesOnWhenLeft: true);
}
