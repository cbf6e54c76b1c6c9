/*
 * Connects a SignInForm to the button and input fields of this panel; the base class shows it,
 * asks for the agreement and reports success through Finish.
 */
namespace Game;

/// <summary>The form for an account that the player already has, where login agents are offered beside it.</summary>
public sealed class QXFirstLoadingOwnAccountSignInSubPanel : OwnAccountSubPanel
{
    [Authored] public KestNetButton buttonSignIn = null!;
    [Authored] public InputField inputPhoneNumberOrEMail = null!;
    [Authored] public InputField inputPassword = null!;
    [Authored] public Button? buttonForgetPassword;

    public bool signInFinish => isFinished;

    /// <summary>
    /// Made on first use and then kept, so OnCreate, Show and OnStep work on the same form,
    /// whichever comes first.
    /// </summary>
    private protected override SignInForm form => field ??= new SignInForm(buttonSignIn, inputPhoneNumberOrEMail, inputPassword);

    /// <summary>
    /// Opens the separate dialog of QXMsgBoxUserSignIn, not this panel.
    /// </summary>
    public static KestModalDialog ShowWindow() => QXMsgBoxUserSignIn.ShowWindow();

    /// <summary>
    /// The error sound marks a failed check and a failed answer alike; a missing agreement makes
    /// none, as its dialog opens instead.
    /// </summary>
    public void OnClickSignIn()
    {
        if (!form.Check()) PlayError();
        else if (CheckAgreement()) form.Send(Finish).AddRspFail(_ => PlayError());
    }

    public void OnClickForgetPassword() => KestLuaClient.Call(
        "WebTextMsgBox.ShowMessageBox", "ForgetPasswordSolution", KestLocalization.GetUI("User", "ForgetPasswordSolutionTitle"));

    protected override void OnCreate()
    {
        form.Connect(OnClickSignIn, movesOnWhenLeft: false);
        buttonForgetPassword.Living()?.clicked.Add(OnClickForgetPassword);
    }

    private static void PlayError() => QXAudioPlayer.PlayOneShot(QXAudio.UIError);
}
