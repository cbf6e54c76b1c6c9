using KestUI;

namespace Game;

/// <summary>Base of the dialogs in which a player fills in a form about his account; each begins with empty fields.</summary>
public abstract class AccountDialog : ModalDialogMoveShow
{
    private protected abstract AccountForm form { get; }

    /// <summary>What else has to hold, beside filled fields, for the button to take clicks.</summary>
    protected virtual bool maySend => true;

    public override void Show(float animTime)
    {
        base.Show(animTime);
        form.Clear();
    }

    protected override void OnStep()
    {
        base.OnStep();
        form.OfferButton(maySend);
    }

    protected static T Open<T>(string name) where T : AccountDialog => (T)KestModalDialogManager.ShowWindow(name)!;

    /// <summary>False, after a hint, while the player hasn't agreed to the terms.</summary>
    protected static bool CheckAgreement(KestToggle toggle)
    {
        if (!toggle.isOn) Hint.Error(toggle, "NeedAgreePrivacyAndAgreement");
        return toggle.isOn;
    }

    protected void Succeed() => Exit(ModalDialogExitCode.Ok);
}
