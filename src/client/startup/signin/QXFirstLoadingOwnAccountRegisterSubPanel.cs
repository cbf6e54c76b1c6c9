/*
 * Connects a RegisterForm to the button and input fields of this panel and sends it to
 * UserGlobalServer.NewRegister; the base class shows the form and reports the end.
 */
namespace Game;

/// <summary>The form for a new account, where login agents are offered beside it.</summary>
public sealed class QXFirstLoadingOwnAccountRegisterSubPanel : OwnAccountSubPanel
{
    [Authored] public KestNetButton buttonRegister = null!;
    [Authored] public InputField inputPhoneNumber = null!;
    [Authored] public InputField inputEmail = null!;
    [Authored] public InputField inputPassword = null!;
    [Authored] public InputField? inputPasswordConfirm;

    public bool registerFinish => isFinished;

    private protected override RegisterForm form =>
        field ??= new RegisterForm(buttonRegister, inputPhoneNumber, inputEmail, inputPassword, inputPasswordConfirm);

    /// <summary>
    /// Input is checked before the agreement is asked for. Without agreement nothing is sent now; a
    /// Yes in that dialog submits the form again.
    /// </summary>
    public void OnClickRegister()
    {
        if (!form.Check()) QXAudioPlayer.PlayOneShot(QXAudio.UIError);
        else if (CheckAgreement()) form.Send(UserGlobalServer.NewRegister, Finish);
    }

    protected override void OnCreate() => form.Connect(OnClickRegister, movesOnWhenLeft: false);
}
