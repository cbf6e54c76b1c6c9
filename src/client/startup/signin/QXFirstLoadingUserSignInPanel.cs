/*
 * Leads each way of signing in to a result that Show returns at once and Finish completes. Guest
 * and social platform sign in straight from here, while register and account sign-in open a dialog
 * for which the panel fades out. Finish runs only after a success; otherwise the panel stays or
 * fades back in, and the result remains open. Showing, hiding and fading share one CanvasGroup, so
 * each new fade first kills the one before.
 */
namespace Game;

/// <summary>The ways into a game that has only accounts of its own: as a guest, with a new account, or with an old one.</summary>
public sealed class QXFirstLoadingUserSignInPanel : Component
{
    private const float disabledAlpha = 0.3f;
    private const float fadeOutSeconds = 0.2f;

    [Authored] public KestNetButton buttonGuestEnter = null!;
    [Authored] public Button? buttonAccountSignIn;
    [Authored] public Button? buttonNewRegister;
    [Authored] public Button? buttonForgetPassword;
    [Authored] public Button buttonSocialPlatformSignIn = null!;
    [Authored] public Text textSocialPlatformSignIn = null!;

    public UserSignInResult result { get; private set; } = new();

    private CanvasGroup cg => sceneObject.GetOrAdd<CanvasGroup>();

    public UserSignInResult Show()
    {
        ShowSocialPlatform(UserSocialPlatform.socialPlatformEnable);
        // This also makes the panel clickable again: after a dialog that ended with Ok,
        // interactable is still false from GiveWayTo.
        FadeIn(seconds: 1);
        return result = new UserSignInResult();
    }

    public void Hide() => sceneObject.SetActive(false);

    protected override void OnCreate()
    {
        buttonGuestEnter.AddListener(_ => EnterAsGuest());
        buttonNewRegister.Living()?.clicked.Add(() => GiveWayTo("register", () => QXMsgBoxUserRegister.ShowWindow(newOrGuest: true)));
        buttonAccountSignIn.Living()?.clicked.Add(() => GiveWayTo("signin", QXMsgBoxUserSignIn.ShowWindow));
        buttonForgetPassword.Living()?.clicked.Add(() => KestLuaClient.Call("WebTextMsgBox.ShowMessageBox", "forget-password", ""));
        buttonSocialPlatformSignIn.clicked.Add(SignInWithSocialPlatform);
        Hide();
    }

    private static void ReportClick(string way) => KestAppTool.AnalyticsEvent($"loading_signin_click_{way}");

    /// <summary>
    /// Where no platform is offered, the button stays in view but can't be clicked, and its label
    /// changes its text and drops to an alpha of 0.3.
    /// </summary>
    private void ShowSocialPlatform(bool isOffered)
    {
        buttonSocialPlatformSignIn.interactable = isOffered;
        textSocialPlatformSignIn.color = textSocialPlatformSignIn.color.WithAlpha(isOffered ? 1 : disabledAlpha);
        textSocialPlatformSignIn.text = isOffered
            ? KestLocalization.FormatUIType("UserButton", "SocialPlatformSignIn", UserSocialPlatform.displayName)
            : KestLocalization.GetUI("UserButton", "SocialPlatformSignIndDisable");
    }

    /// <summary>
    /// A failed answer shows a hint at the button and leaves the panel as it is, so the player can
    /// try again or take another way.
    /// </summary>
    private void EnterAsGuest()
    {
        ReportClick("guest");
        buttonGuestEnter.Await(UserGlobalServer.NewGuest())
            .AddRspSucc(_ => Finish())
            .AddRspFail(_ => Hint.Error(buttonGuestEnter, "ServerError"));
    }

    /// <summary>The panel fades away behind a dialog, and comes back unless that ends with a signed-in account.</summary>
    private void GiveWayTo(string way, Func<KestModalDialog> showDialog)
    {
        ReportClick(way);
        // Blocks further clicks during the 0.2 seconds of the fade, which could otherwise open a
        // second dialog.
        cg.interactable = false;
        // The fade-in of Show takes a second, so a quick click comes while it still runs; two
        // fades would then pull at the same alpha.
        Tweens.Kill(cg);
        Tweens.Fade(cg, 0, fadeOutSeconds).From(Color.white).Unscaled().OnDone(Hide);
        QXAudioPlayer.PlayOneShot(QXAudio.UIButtonClick);
        showDialog().SetExitCallback(dialog =>
        {
            if (dialog.exitCode == ModalDialogExitCode.Ok) Finish();
            else FadeIn(seconds: 0.5f);
        });
    }

    private void SignInWithSocialPlatform()
    {
        ReportClick("register");
        var mask = FullScreenBlockController.instance!.greyBlockMask;
        // The mask covers the wait for the platform, so both callbacks have to take it off again.
        mask.Show();
        QXAudioPlayer.PlayOneShot(QXAudio.UIButtonClick);
        UserSocialPlatform.SignIn(
            () =>
            {
                Finish();
                mask.Hide();
            },
            code =>
            {
                Hint.Above(buttonSocialPlatformSignIn, $"{UserSocialPlatform.displayName}: {RspCodeBasic.GetMsg(code)}");
                mask.Hide();
            });
    }

    private void FadeIn(float seconds)
    {
        // A finished fade-out has switched the object off, so it must be on again before it can
        // fade in.
        sceneObject.SetActive(true);
        cg.interactable = true;
        // A dialog left within 0.2 seconds finds the fade-out still running, whose Hide at the end
        // would switch off the returning panel.
        Tweens.Kill(cg);
        Tweens.Fade(cg, 1, seconds).From(Color.clear).Unscaled();
    }

    private void Finish()
    {
        Hide();
        result.isDone = true;
    }
}
