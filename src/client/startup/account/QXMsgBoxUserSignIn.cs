/*
 * Signs a player in with his phone number or email and his password, once he has ticked the
 * agreement. The button leads to OnClickSignIn, which checks the form before sending it; OnStep
 * adds the Return key as another way to submit.
 */
using KestUI;

namespace Game;

/// <summary>Signs in to a registered account.</summary>
public sealed class QXMsgBoxUserSignIn : AccountDialog
{
    [Authored] public KestNetButton buttonSignIn = null!;
    [Authored] public InputField inputPhoneNumberOrEMail = null!;
    [Authored] public InputField inputPassword = null!;
    [Authored] public KestToggle toggle = null!;

    private protected override SignInForm form => field ??= new SignInForm(buttonSignIn, inputPhoneNumberOrEMail, inputPassword);

    public static KestModalDialog ShowWindow() => Open<QXMsgBoxUserSignIn>("MessageBoxUserSignIn");

    public override void Show(float animTime)
    {
        base.Show(animTime);
        toggle.SetValue(false, valueChangeCallback: false);
    }

    public void OnClickSignIn()
    {
        if (form.Check() && CheckAgreement(toggle)) form.Send(Succeed);
    }

    protected override void OnCreate() => form.Connect(OnClickSignIn, movesOnWhenLeft: true);

    protected override void OnStep()
    {
        // Without the base call the button would no longer follow the state of the fields.
        base.OnStep();
        // The last field submits by itself; this is for Return after the agreement was ticked.
        var isReturnPressed = Keys.Pressed(Key.Return) || Keys.Pressed(Key.KeypadEnter);
        // The focus test prevents a second submit from the same key press, and isTop leaves Return
        // to a dialog that lies above this one.
        if (isReturnPressed && shown && isTop && !inputPassword.isFocused) form.Submit();
    }
}
