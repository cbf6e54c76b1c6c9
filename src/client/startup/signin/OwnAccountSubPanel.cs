using KestUI;

namespace Game;

/// <summary>Base of the two forms beside the login agents; they ask for the player's agreement only where the channel wants it.</summary>
public abstract class OwnAccountSubPanel : Component
{
    [Authored] public SceneObject userAgreementPanel = null!;
    [Authored] public KestToggle toggle = null!;

    private Action? onFinish;

    /// <summary>An account has been signed in since the form was shown.</summary>
    protected bool isFinished { get; private set; }

    private protected abstract AccountForm form { get; }

    private static bool needsAgreement => KestAppTool.GetAppConfigBool("PrivacyPolicy");

    public void Show(Action? onFinish)
    {
        this.onFinish = onFinish;
        isFinished = false;
        sceneObject.SetActive(true);
        userAgreementPanel.SetActive(needsAgreement);
        toggle.SetValue(false, valueChangeCallback: false);
        form.Clear(focus: !Phone.side.isMobile);
    }

    public void Hide() => sceneObject.SetActive(false);

    protected override void OnStep() => form.OfferButton();

    /// <summary>Without the agreement it asks for it, and submits the form again once it is given.</summary>
    protected bool CheckAgreement()
    {
        if (!needsAgreement || toggle.isOn) return true;
        KestModalDialogManager.ShowWindow_MessageBoxYesNo()!
            .ShowMsgWithText(KestLocalization.GetUI("UserErrorMsg", "NeedAgreePrivacyAndAgreement"))
            .SetExitCallback(ModalDialogExitCode.Yes, _ =>
            {
                toggle.SetValue(true, valueChangeCallback: false);
                form.Submit();
            });
        return false;
    }

    protected void Finish()
    {
        isFinished = true;
        onFinish?.Invoke();
    }
}
